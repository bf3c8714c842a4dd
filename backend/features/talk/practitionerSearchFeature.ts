import { basename, join } from 'node:path';

import { getLanguageName } from '../../../src/Talk/profileTexts/getLanguageName';
import { createFileSender } from '../../files';
import { getSignedInPerson } from '../core/sessionFeature';
import type { BackendFeature, RequestContext } from '../feature';
import { getPage, type PageArguments } from '../pages';
import { getFreeTimeSlots, getSessionLengthMinutes, type TimeSlot } from './diary';
import { COUNTRY_IDS, type Practitioner } from './practitioners';
import { practitioners } from './profiles';

declare module '../../content' {
  interface Content {
    practitioners: Practitioner[];
  }
}

const FIRST_QUESTION = { coach: 1, therapist: 5 };
const QUESTIONS = [
  { key: 'describe_background', question: 'Tell us a bit about yourself…' },
  { key: 'describe_approach', question: 'How would you describe your approach?' },
  { key: 'why_important', question: 'Why is it important?' },
  { key: 'what_factors', question: 'What factors do you think make it successful?' },
];

interface Place {
  country?: string | null;
  state?: string | null;
}

const mayWorkIn = ({ country, licensedStates }: Practitioner, place: Place) =>
  (!place.country || !country || country === place.country) &&
  (!place.state || !licensedStates || licensedStates.includes(place.state));

interface AnyOf {
  in?: string[] | null;
}

interface DetailWhere {
  and?: DetailWhere | null;
  approaches?: AnyOf | null;
  areasOfExpertise?: AnyOf | null;
}

interface PractitionerFilter extends Place {
  where?: { languages?: AnyOf | null; userUserProfileDetailConnects?: DetailWhere | null } | null;
}

const hasOneOf = (values: string[], anyOf?: AnyOf | null) =>
  !anyOf?.in?.length || anyOf.in.some((value) => values.includes(value));

const isSpecialist = (practitioner: Practitioner, where?: DetailWhere | null): boolean =>
  !where ||
  (hasOneOf(practitioner.approaches, where.approaches) &&
    hasOneOf(practitioner.areasOfExpertise, where.areasOfExpertise) &&
    isSpecialist(practitioner, where.and));

const describeSpecialities = (kind: string, names: string[]) =>
  names.map((name) => ({ id: `${kind}-${name}`, name, translationKey: name }));

/** Removes duplicates, and sorts the values by the labels that users see. */
const collectValues = (kind: string, names: string[], getLabel = (name: string) => name) =>
  [...new Set(names)]
    .toSorted((one, other) => getLabel(one).localeCompare(getLabel(other)))
    .map((name) => ({ id: `${kind}-${name}`, name }));

const getPhotoUrls = ({ portrait }: Practitioner, _args: unknown, { origin }: RequestContext) =>
  portrait ? [{ url: `${origin}/portraits/${portrait}` }] : [];

const sendPortrait = createFileSender(join(__dirname, 'portraits'));

export const practitionerSearchFeature: BackendFeature = {
  content: { practitioners },
  paths: { '/portraits': (_world, request, response, path) => sendPortrait(request, response, basename(path)) },
  gateway: {
    Query: {
      practitioner(_root, { id }: { id: string }, request) {
        getSignedInPerson(request);
        return request.world.practitioners.find((practitioner) => practitioner.id === id) ?? null;
      },
      practitionerCountries(_root, _args, request) {
        getSignedInPerson(request);
        return Object.entries(COUNTRY_IDS).map(([name, id]) => ({ id, name }));
      },
      practitionerFilters(_root, { types, ...place }: Place & { types: string[] }, request) {
        getSignedInPerson(request);
        const found = request.world.practitioners.filter(
          (practitioner) => types.includes(practitioner.type.toUpperCase()) && mayWorkIn(practitioner, place),
        );
        return {
          approaches: collectValues(
            'approach',
            found.flatMap(({ approaches }) => approaches),
          ),
          areasOfExpertise: collectValues(
            'area',
            found.flatMap(({ areasOfExpertise }) => areasOfExpertise),
          ),
          languages: collectValues(
            'language',
            found.flatMap(({ languages }) => languages),
            getLanguageName,
          ),
        };
      },
      practitioners(_root, { filter, ...page }: PageArguments & { filter?: PractitionerFilter | null }, request) {
        getSignedInPerson(request);
        const found = request.world.practitioners.filter(
          (practitioner) =>
            mayWorkIn(practitioner, filter ?? {}) &&
            hasOneOf(practitioner.languages, filter?.where?.languages) &&
            isSpecialist(practitioner, filter?.where?.userUserProfileDetailConnects),
        );
        return { count: found.length, ...getPage(found, page) };
      },
    },
    Practitioner: {
      account: ({ id }: Practitioner) => ({ id: `account-${id}` }),
      availability(practitioner: Practitioner, { input }: { input?: TimeSlot | null }, { world }) {
        const times = getFreeTimeSlots(practitioner, world.bookedSessions).filter(
          ({ start, end }) =>
            !input || (Date.parse(start) >= Date.parse(input.start) && Date.parse(end) <= Date.parse(input.end)),
        );
        return {
          availabilityConfig: { duration: getSessionLengthMinutes(practitioner) },
          hasAvailability: times.length > 0,
          times,
        };
      },
      careUseAvailability: ({ diary }: Practitioner) => diary !== 'requests only',
      country: ({ country }: Practitioner) => country && { id: COUNTRY_IDS[country], name: country },
      details: (practitioner: Practitioner) => practitioner,
      photoUrls: getPhotoUrls,
    },
    UserProfile: { phone: () => null, photoUrls: getPhotoUrls },
    UserProfileDetailConnect: {
      id: ({ id }: Practitioner) => `details-${id}`,
      profileInformation: ({ profession, title }: Practitioner) => ({ profession, title }),
      profileQuestionResponses: ({ id, type, answers }: Practitioner) =>
        answers.map((answer, index) => {
          const { key, question } = QUESTIONS[index]!;
          const number = FIRST_QUESTION[type] + index;
          return {
            id: `answer-${id}-${number}`,
            answer,
            profileQuestion: { id: `question-${number}`, question, translationKey: `${type}_${key}` },
          };
        }),
      specialities: (practitioner: Practitioner) => ({
        approaches: describeSpecialities('approach', practitioner.approaches),
        areasOfExpertise: describeSpecialities('area', practitioner.areasOfExpertise),
        clientGroups: describeSpecialities('clients', practitioner.clientGroups),
      }),
    },
  },
};
