/** Content of today's form. Its slugs may hold any of the words that the old forms are told by. */
const CURRENT = /^\/(explore|shorts)(\/|$)/;

/** Links to a course or a short that say nothing of which. */
const NAMELESS = /^\/((explore\/)?courses|series|shorts)\/?$/i;

/** "tools", a category and a tool; the second is only for the web. */
const getToolPath = (text: string) => {
  const [, category, tool] = text.split('/').slice(1);
  if (category === 'daily-boost' && tool !== undefined) return text.replace('tools', 'shorts');
  return tool && !/^[?#]/.test(tool) ? `shorts/${tool}` : '/explore';
};

/** Turns the paths of old links, and of the web site, into the app's own. */
export const getPath = (link: string): string => {
  const text = link.startsWith('/') ? link : `/${link}`;
  const [path = '', rest = ''] = text.split(/(?=[?#])(.*)/s);
  const parameters = new URLSearchParams(/\?([^#]*)/.exec(rest)?.[1]);
  const fragment = /#.*/.exec(rest)?.[0];

  if (NAMELESS.test(path)) return '/explore';
  if (CURRENT.test(path)) return link;
  if (path === '/sos') return text.replace('/sos', '/help');
  if (path.includes('tools/')) return getToolPath(text);
  if (path.includes('tools')) return '/explore';
  if (path.includes('courses/')) return text.replace('courses', 'explore/courses');
  // The service's mails write it large.
  if (/series\//i.test(path)) return text.replace(/series/i, 'explore/courses');
  if (path.includes('series')) return '/explore';
  if (path === '/signin' && parameters.has('token')) return text.replace('/signin', '/signinwithtoken');
  if (path === '/signin' && parameters.has('emailToken')) return text.replace('/signin', '/profile');
  if (path.includes('tevoliindex')) return '/track';
  if (path.includes('track') && fragment === '#wellbeing') return '/track';
  return link;
};
