import { afterAShockHtml } from './afterAShockHtml';

export interface SupportService {
  id: string;
  serviceName: string;
  /** In HTML. */
  description: string;
  icon: string;
}

const describe = (icon: string, serviceName: string, text: string, points: string[], end: string): SupportService => ({
  id: `service-${icon}`,
  serviceName,
  description: `<p>${text}</p><ul>${points.map((point) => `<li>${point}</li>`).join('')}</ul><p>${end}</p>`,
  icon,
});

export const supportServices: SupportService[] = [
  describe(
    'immediate-support',
    'Talk to somebody now',
    'A counsellor answers, day and night. You don’t need an appointment or a diagnosis, and no worry is too small.',
    [
      'Say as much or as little as you like. You can stay silent for a while, too.',
      'You decide together what would help next.',
      'Your employer isn’t told that you called.',
    ],
    '<strong>If a life is in danger, call your local emergency number first.</strong>',
  ),
  describe(
    'face-to-face',
    'Counselling',
    'A few sessions with a trained counsellor, in a room near you, on the phone or by video.',
    [
      'A first call finds out what you need, and who would suit you.',
      'You can ask for another counsellor at any time.',
      'If longer treatment would serve you better, you get help to find it.',
    ],
    'What you say stays between you and your counsellor, unless somebody is in serious danger.',
  ),
  {
    id: 'service-critical-incident',
    serviceName: 'After a shock',
    description: afterAShockHtml,
    icon: 'critical-incident',
  },
  describe(
    'financial-and-legal',
    'Money and the law',
    'Advisers explain where you stand with debts, a tenancy, a separation or a contract, in plain words.',
    [
      'Have your letters beside you when you call, opened or not.',
      'You get the next steps in the order in which they matter.',
      'They won’t speak in court for you, but help you find somebody who can.',
    ],
    'This service can’t advise on a dispute with your employer.',
  ),
  describe(
    'manager-support',
    'For managers',
    'Talk through how to support somebody in your team, before the conversation or after it.',
    [
      'What to say when somebody is unwell, grieving or in trouble.',
      'What to do when you fear for somebody’s safety.',
      'You needn’t name the person.',
    ],
    'It’s for you as well. Looking after others takes something out of you.',
  ),
  describe(
    'care-for-others',
    'Caring for somebody',
    'For everybody who looks after a parent, a partner, a child or a friend who needs them.',
    [
      'Help to find care, respite and equipment where you live.',
      'Which support you may be entitled to, and how to ask for it.',
      'Somebody to talk to about your own week.',
    ],
    'You can call about a person who lives far away, too.',
  ),
  describe(
    'under-18',
    'For children and teenagers',
    'Counselling for young people in your family, and advice for you as a parent.',
    [
      'For worries, bullying, trouble at school, or a change at home.',
      'You learn what usually happens first, and what young people can decide for themselves.',
      'Very young children are helped together with a parent.',
    ],
    '<strong>If a child is in danger, call your local emergency number first.</strong>',
  ),
];
