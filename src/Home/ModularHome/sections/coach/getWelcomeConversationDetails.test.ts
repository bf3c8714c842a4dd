import { getWelcomeConversationDetails } from './getWelcomeConversationDetails';

const messages = [{ createdAt: '2026-03-01T09:05:00.000Z' }, { createdAt: '2026-03-02T09:05:00.000Z' }];
const last = '2026-03-02T09:05:00.000Z';

test.each([
  ['notStarted', messages, 'not_started', undefined, 'onboarding'],
  ['inProgress', messages, 'in_progress', undefined, 'onboarding'],
  ['completed', messages, 'completed', last, 'default'],
  ['completed', [], 'completed', undefined, 'onboarding'],
  ['skipped', messages, 'skipped', last, 'default'],
  ['skipped', [], 'skipped', undefined, 'default'],
])(
  'invites the user to continue a conversation with the AI coach only after onboarding: status “%s”, messages %j',
  (status, sent, statusKey, lastMessageAt, modelId) => {
    const isWelcomed = modelId === 'onboarding';
    expect(getWelcomeConversationDetails(status, sent)).toEqual({
      statusKey,
      lastMessageAt,
      chatParams: { modelId, navigatedFromWelcomeCTA: isWelcomed, skipFollowUp: isWelcomed },
    });
  },
);
