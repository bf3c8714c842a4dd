import { readJson, sendJson, type Service } from '../http';

interface Batch {
  events?: {
    event_type: string;
    event_properties?: Record<string, unknown>;
    user_properties?: Record<string, Record<string, unknown>>;
    user_id?: string;
  }[];
}

/** Takes what the analytics client sends and writes it down in the journal's own words. */
export const analytics: Service = async (world, request, response) => {
  const { events = [] } = await readJson<Batch>(request);
  for (const { event_type, event_properties = {}, user_properties = {}, user_id = '' } of events) {
    world.journal.push(
      event_type === '$identify'
        ? { kind: 'person', id: user_id, traits: { ...user_properties.$set } }
        : { kind: 'event', name: event_type, properties: event_properties },
    );
  }
  sendJson(response, { code: 200, events_ingested: events.length });
};
