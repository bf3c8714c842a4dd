import {
  defaultDataIdFromObject,
  type FieldMergeFunction,
  InMemoryCache,
  type NormalizedCacheObject,
  type StoreObject,
} from '@apollo/client';
import { relayStylePagination } from '@apollo/client/utilities';

import { readDownloadedMedia } from '@/Shorts/core';

/** Types that are known by another field than `id`, or must not lose their records. */
export const TYPE_ID_FIELDS: Readonly<Record<string, string>> = {
  FileDownload: 'id',
  Tool: 'toolId',
};

export const formatDataId = (typename: string, id: string) => `${typename}:${id}`;

export const dataIdFromObject = (object: Readonly<StoreObject>): string | undefined => {
  const { __typename = '' } = object;
  const id = object[TYPE_ID_FIELDS[__typename] ?? ''];
  return id === undefined || id === null ? defaultDataIdFromObject(object) : formatDataId(__typename, String(id));
};

const possibleTypes = {
  SeriesSegment: ['SeriesSegmentText', 'SeriesSegmentLegacy'],
  ContentNode: ['ContentFolder', 'ContentItem'],
  ExploreContent: ['Series', 'Tool'],
  ExploreFeaturedItem: ['ExploreCategory', 'Series', 'Tool'],
  ExploreSearchNode: ['HelpSearchText', 'Series', 'Tool'],
  ImpactQuestion: ['FixedResponseQuestion'],
  ValidateHaldenCrestEligibilityOutput: [
    'ValidateHaldenCrestEligibilitySuccess',
    'ValidateHaldenCrestEligibilityNotFound',
  ],
  MutationPayload: ['LogEventPayload', 'SaveQuestionnaireResponsePayload'],
};

/** What only the device knows. It survives when the rest of the cache is emptied. */
const persistedPrefixes = ['FileDownload'].map((typename) => formatDataId(typename, ''));

export const getObjectsToPersist = (extracted: NormalizedCacheObject): NormalizedCacheObject =>
  Object.fromEntries(
    Object.entries(extracted).filter(([id]) => persistedPrefixes.some((prefix) => id.startsWith(prefix))),
  );

/** Only a sign-out takes it away. An answer without it says that the service has failed to find it. */
const keepKnown: FieldMergeFunction<StoreObject | null> = (known, incoming, { existingData, mergeObjects }) => {
  // During a refetch Apollo Client gives what is known as `existingData` alone.
  if (!incoming) return (existingData ?? null) as StoreObject | null;
  return known ? mergeObjects(known, incoming) : incoming;
};

const keepKnownList: FieldMergeFunction<readonly StoreObject[] | null> = (_known, incoming, { existingData }) =>
  incoming ?? (existingData as readonly StoreObject[] | undefined) ?? null;

/** A list that only grew keeps its entries, or the cache would remember what was read of each one anew. */
const keepEntries: FieldMergeFunction<readonly StoreObject[] | null> = (known, incoming) =>
  incoming?.map((entry, index) => {
    const before = known?.[index];
    return before && JSON.stringify(before) === JSON.stringify(entry) ? before : entry;
  }) ?? null;

/** Tells of every change, so that the stored copy can follow. */
class ObservedCache extends InMemoryCache {
  onChange: (() => void) | undefined;

  protected override broadcastWatches(...options: Parameters<InMemoryCache['broadcastWatches']>) {
    super.broadcastWatches(...options);
    this.onChange?.();
  }
}

export const cache = new ObservedCache({
  dataIdFromObject,
  possibleTypes,
  typePolicies: {
    // All of these are asked for from a certain moment on, and each moment would leave another answer behind.
    Practitioner: { fields: { availability: { keyArgs: false, merge: true } } },
    Query: {
      fields: {
        dailyQuote: { keyArgs: false },
        practitioners: relayStylePagination(),
        tevoliEvents: { keyArgs: ['first', 'tevoliUserId', 'filter', ['where', ['userId']]] },
        invitationTokenAndUsage: { merge: keepKnown },
        user: { merge: keepKnown },
      },
    },
    // One for all answers: each brings another, and the cache would remember what was read of every one.
    AssetToken: { keyFields: [] },
    InvitationTokenAndUsage: { fields: { invitees: { merge: keepKnownList } } },
    // Partial writes add to what is there: setting one of its fields must not clear the others.
    AppState: { merge: true },
    ExploreCategory: { merge: true },
    GroupAttributes: { merge: true },
    MediaAsset: { keyFields: ['path'] },
    OrganisationEntitlements: { merge: true },
    // The player and the transcript ask for one segment without its id.
    SeriesSegment: { merge: true },
    SeriesSegmentsCompletedConnection: { fields: { edges: { merge: keepEntries } } },
    Subdomain: { keyFields: ['groupId'], merge: true },
    Tool: { merge: true, fields: { downloadedMedia: { read: readDownloadedMedia } } },
    User: { merge: true, fields: { dailySelection: { keyArgs: false } } },
  },
});
