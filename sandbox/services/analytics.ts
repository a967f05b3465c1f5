import { type Handler, Reply, type Route } from '../service';

const emptyPicture = Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64');

/** What each kind of hit is nothing without. */
const required: Readonly<Record<string, readonly string[]>> = {
  screenview: ['cd', 'an'],
  event: ['ec', 'ea'],
};

const longestHit = 8192;

/** One form-encoded hit a line. The real collector takes whatever comes, and drops what it cannot read. */
const keepHits =
  (fewest: number, most: number): Handler =>
  ({ text, problems }, { hits }) => {
    const lines = text.split('\n');
    const received = lines.map((line) => Object.fromEntries(new URLSearchParams(line)));
    if (lines.some((line) => line.length > longestHit)) problems.push(`A hit of more than ${longestHit} bytes`);
    if (received.length < fewest || received.length > most) problems.push(`${received.length} hits in one request`);
    for (const hit of received) {
      const needed = ['v', 'tid', 'cid', 't', ...(required[hit.t ?? ''] ?? [])];
      const missing = needed.filter((name) => !hit[name]);
      if (missing.length) problems.push(`A hit without ${missing.join(', ')}`);
    }
    hits.push(...received);
    return new Reply({ type: 'image/gif', body: emptyPicture });
  };

export const analyticsRoutes: readonly Route[] = [
  { call: 'collect', handle: keepHits(1, 1) },
  { call: 'batch', handle: keepHits(2, 10) },
];
