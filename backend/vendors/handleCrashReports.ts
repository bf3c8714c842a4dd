import { text } from 'node:stream/consumers';

import { sendJson, type ServiceRequestHandler } from '../http';

interface Report {
  level?: string;
  message?: string;
  exception?: { values?: { type?: string; value?: string }[] };
  tags?: Record<string, string>;
  extra?: Record<string, unknown>;
  user?: Record<string, unknown>;
}

/**
 * Parses the body of a crash reporter's request. After one header line, each item has two lines: its type and its
 * content.
 */
const readReports = (envelope: string): Report[] => {
  const lines = envelope.split('\n').slice(1);
  return lines.flatMap((line, index) =>
    index % 2 === 0 && line.includes('"type":"event"') ? [JSON.parse(lines[index + 1] ?? '{}')] : [],
  );
};

export const handleCrashReports: ServiceRequestHandler = async (world, request, response) => {
  for (const { level = 'error', message, exception, tags = {}, extra = {}, user } of readReports(await text(request))) {
    const [failure] = exception?.values?.slice(-1) ?? [];
    world.journal.push({
      kind: 'report',
      level,
      message: message ?? failure?.value ?? '',
      tags,
      extra,
      user: user ?? null,
    });
  }
  sendJson(response, {});
};
