import { readJson, sendJson, type ServiceRequestHandler } from '../http';
import { memoizePerWorld } from '../world';

interface Batch {
  events?: {
    event_type: string;
    insert_id: string;
    event_properties?: Record<string, unknown>;
    user_properties?: Record<string, Record<string, unknown>>;
    user_id?: string;
  }[];
}

const getKnownIds = memoizePerWorld(() => new Set<string>());

export const handleAnalyticsEvents: ServiceRequestHandler = async (world, request, response) => {
  const { events = [] } = await readJson<Batch>(request);
  const knownIds = getKnownIds(world);
  for (const { event_type, insert_id, event_properties = {}, user_properties = {}, user_id = '' } of events) {
    // The app sends its events again if it closes before the response arrives. Each event must be recorded only once.
    if (knownIds.has(insert_id)) continue;
    knownIds.add(insert_id);
    world.journal.push(
      event_type === '$identify'
        ? { kind: 'person', id: user_id, traits: { ...user_properties.$set } }
        : { kind: 'event', name: event_type, properties: event_properties },
    );
  }
  sendJson(response, { code: 200, events_ingested: events.length });
};
