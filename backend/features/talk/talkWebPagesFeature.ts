import { escapeHtml, sendPage } from '../../html';
import type { ServiceRequestHandler } from '../../http';
import type { BackendFeature } from '../feature';
import { findPractitioner } from './sessionBookingFeature';

/** Shows the lobby of a booked session. Each link to a lobby ends with the session's reference and password. */
const showLobby: ServiceRequestHandler = (world, request, response, path) => {
  const [externalRef, password] = path.split('/').slice(-2);
  const session = world.bookedSessions.find(
    (candidate) => candidate.externalRef && candidate.externalRef === externalRef && candidate.password === password,
  );
  if (!session) {
    sendPage(response, 'No such meeting', '<h1>No such meeting</h1><p>This link leads to no booked session.</p>');
    return;
  }
  if (request.method === 'POST') session.preparation = 'complete';
  const { firstName, lastName } = findPractitioner(world, session.practitionerId);
  const title = `Your session with ${firstName} ${lastName}`;
  const preparation = {
    incomplete: `<p>The questions that prepare your session would come first.</p>
<form method="post"><button>I’ve answered them</button></form>`,
    complete: '<p>You’ve answered the questions that prepare it.</p>',
    not_needed: '',
  };
  const body = `<h1>${escapeHtml(title)}</h1>
<p>You’re in the lobby. This page stands in for the website on which sessions take place.</p>
${preparation[session.preparation]}<p>When it’s time, the call would begin here.</p>`;
  sendPage(response, title, body);
};

const ARTICLE = '/en/article/506cb9';

const showSupportPage: ServiceRequestHandler = (_world, _request, response, path) => {
  if (path === ARTICLE) {
    const title = 'Booking a session in Talk';
    sendPage(
      response,
      title,
      `<p><a href="/support">Help Center</a></p><h1>${title}</h1>
<p>Choose a free time to book at once. If there is none, send a request, and your practitioner writes to you.</p>
<p>You can cancel until 24 hours before a session begins.</p>`,
    );
  } else {
    const title = 'Tevoli Help Center';
    sendPage(response, title, `<h1>${title}</h1><p><a href="/support${ARTICLE}">Booking a session in Talk</a></p>`);
  }
};

export const talkWebPagesFeature: BackendFeature = { paths: { '/meet': showLobby, '/support': showSupportPage } };
