import type { useTranslation } from '@/localisation';
import { enGB } from '@/localisation/catalogues/en-GB';

import { Profession } from '../gateway/professions';
import type { Practitioner } from '../gateway/records';

type TranslateTalkText = ReturnType<typeof useTranslation<'talk'>>['t'];

const { specialities } = enGB.talk;

const hasName = (key: string): key is keyof typeof specialities => Object.hasOwn(specialities, key);

/** A speciality without a translation is shown as its key, with spaces instead of underscores. */
export const translateSpeciality = (key: string, t: TranslateTalkText) =>
  hasName(key) ? t(`specialities.${key}`) : key.replaceAll('_', ' ');

const isProfession = (name: string): name is keyof typeof Profession => Object.hasOwn(Profession, name);

export const getTranslatedProfession = (profession: string | null | undefined, t: TranslateTalkText) =>
  profession && isProfession(profession) && profession !== Profession.other
    ? t(`practitioner_profile.professions.${profession}`)
    : null;

export const listToStringWithCommas = (list: readonly (string | null | undefined)[]) => list.filter(Boolean).join(', ');

export const getSpecialitiesTranslationKeys = ({ details }: Practitioner) => {
  const { approaches, areasOfExpertise, clientGroups } = details?.specialities ?? {};
  return {
    approachesTranslationKeys: approaches?.map((approach) => approach?.translationKey) ?? [],
    focusAreasTranslationKeys: [...(areasOfExpertise ?? []), ...(clientGroups ?? [])].flatMap(
      (area) => area?.translationKey || [],
    ),
  };
};
