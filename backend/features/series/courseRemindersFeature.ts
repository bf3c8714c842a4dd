import { sendMail } from '../../mails';
import { getSignedInPerson } from '../core/sessionFeature';
import type { BackendFeature } from '../feature';

export const courseRemindersFeature: BackendFeature = {
  main: {
    Mutation: {
      sendSeriesEndOfDayReminder(_root, { seriesLink }: { seriesLink: string }, request) {
        const { email, firstName } = getSignedInPerson(request);
        // The email appends this link to the app's origin. Without a leading slash, the link could change the host name
        // and lead to another website.
        if (!seriesLink.startsWith('/')) return false;
        sendMail(request.world, {
          to: email,
          subject: 'Your next session is ready',
          text: `Hello ${firstName}, you asked us to remind you. If today isn’t the day for it, the session will wait.`,
          link: { label: 'Go on with your course', path: seriesLink, subdomain: null },
        });
        return true;
      },
    },
  },
};
