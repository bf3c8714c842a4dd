import type { Mail } from '../content/mails';
import { escapeHtml, sendPage } from '../html';
import type { Service } from '../http';
import { getAddress } from '../mails';

const STYLE = `body{max-width:600px}article{background:#fff;border-radius:12px;padding:16px 20px;margin:16px 0}
small{color:#5c6366}p{margin:12px 0}`;

const showMail = ({ to, subject, text, sentAt, link }: Mail, host?: string) => `<article>
<h2>${escapeHtml(subject)}</h2>
<small>To ${escapeHtml(to)}, <time datetime="${sentAt}">${sentAt.slice(11, 16)} UTC</time></small>
<p>${escapeHtml(text)}</p>
${link ? `<p><a href="${escapeHtml(getAddress(link, host))}">${escapeHtml(link.label)}</a></p>` : ''}</article>`;

/** Plays everybody's mail program: shows what the service sent, the newest first. */
export const inbox: Service = (world, request, response) => {
  const mails = world.mails.toReversed().map((mail) => showMail(mail, request.headers.host));
  sendPage(response, 'Inbox', `<h1>Inbox</h1>${mails.join('') || '<p>No mail yet.</p>'}`, STYLE);
};
