import { sendPage } from '../../html';
import type { ServiceRequestHandler } from '../../http';

const TITLES: Record<string, string> = {
  '/voice': 'How was your call with Qiro?',
  '/coach': 'How do you get on with Qiro?',
  '/home': 'How do you like Tevoli?',
};

/** Shows the answers after the "#" in the URL. Browsers don't send this part of a URL to the server. */
const LIST_ANSWERS = `for (const pair of location.hash.slice(1).split('&').filter(Boolean)) {
  const [name, value] = pair.split('=').map(decodeURIComponent);
  document.querySelector('ul').append(Object.assign(document.createElement('li'), { textContent: name + ': ' + value }));
}`;

/** Simulates an external survey. The URL contains answers that the app already knows, such as the user's country. */
export const showSurvey: ServiceRequestHandler = (_world, request, response, path) => {
  const title = TITLES[path];
  if (!title) {
    response.writeHead(404).end();
  } else if (request.method === 'POST') {
    sendPage(response, 'Thank you', '<h1>Thank you</h1><p>You can close this page now.</p>');
  } else {
    const form =
      '<form method="post"><label>In your own words<input name="answer"></label><button>Send</button></form>';
    sendPage(response, title, `<h1>${title}</h1>${form}<ul></ul><script>${LIST_ANSWERS}</script>`);
  }
};
