import { type Icon, Office, QiroInfoCircle, Review, SolidLifebuoy, SolidLock, Sparkles } from '@/design/icons';

type TextKey =
  | `modals.about_qiro.sections.${'intended_purpose' | 'ai_generated' | 'company_info' | 'confidentiality' | 'anonymity'}`
  | `modals.about_qiro.sections.medical_disclaimer.${'text' | 'link'}`
  | 'voice.disclaimer.sections.anonymity';

export interface DisclaimerSection {
  key: string;
  Icon: Icon;
  textKey: TextKey;
  /** Link inside the text. `marker` is the name of the tag that the link replaces in the translation. */
  link?: { marker: string; url: string; textKey: TextKey };
}

export const DISCLAIMERS: readonly DisclaimerSection[] = [
  { key: 'intended_purpose', Icon: QiroInfoCircle, textKey: 'modals.about_qiro.sections.intended_purpose' },
  { key: 'ai_generated', Icon: Sparkles, textKey: 'modals.about_qiro.sections.ai_generated' },
  {
    key: 'medical_disclaimer',
    Icon: SolidLifebuoy,
    textKey: 'modals.about_qiro.sections.medical_disclaimer.text',
    link: {
      marker: 'disclaimer_link',
      url: '/help?referrer=qiro',
      textKey: 'modals.about_qiro.sections.medical_disclaimer.link',
    },
  },
  { key: 'company_info', Icon: Office, textKey: 'modals.about_qiro.sections.company_info' },
  { key: 'confidentiality', Icon: SolidLock, textKey: 'modals.about_qiro.sections.confidentiality' },
  { key: 'anonymity', Icon: Review, textKey: 'modals.about_qiro.sections.anonymity' },
];
