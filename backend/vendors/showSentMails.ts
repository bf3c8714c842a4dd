import type { Mail } from '../content/mails';
import { escapeHtml, sendPage } from '../html';
import type { ServiceRequestHandler } from '../http';
import { getWebAndAppUrls } from '../mails';

const STYLE = `body{max-width:600px}article{background:#fff;border-radius:12px;padding:16px 20px;margin:16px 0}
small{color:#5c6366}p{margin:12px 0}`;

const showLink = (mailed: NonNullable<Mail['link']>, host?: string) => {
  const { link, appLink } = getWebAndAppUrls(mailed, host);
  return `<p><a href="${escapeHtml(link)}">${escapeHtml(mailed.label)}</a></p>
<p><small>On a phone: <a href="${escapeHtml(appLink)}">open in the app</a></small></p>`;
};

const showMail = ({ to, subject, text, sentAt, link }: Mail, host?: string) => `<article>
<h2>${escapeHtml(subject)}</h2>
<small>To ${escapeHtml(to)}, <time datetime="${sentAt}">${sentAt.slice(11, 16)} UTC</time></small>
<p>${escapeHtml(text)}</p>
${link ? showLink(link, host) : ''}</article>`;

/** Shows all emails that the back end "sent", newest first. */
export const showSentMails: ServiceRequestHandler = (world, request, response) => {
  const mails = world.mails.toReversed().map((mail) => showMail(mail, request.headers.host));
  sendPage(response, 'Inbox', `<h1>Inbox</h1>${mails.join('') || '<p>No mail yet.</p>'}`, STYLE);
};
