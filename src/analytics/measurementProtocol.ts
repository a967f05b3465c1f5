import { fetch } from '@/core/fetch';
import { analyticsHost } from '@/core/settings';
import { decodeEntities } from '@/platform/htmlEntities';
import { randomUUID } from '@/platform/random';
import type { Fields } from './fields';

/** The protocol's keys for the fields that have longer names in the app. All others go out as they are named. */
const keys: Readonly<Record<string, string>> = {
  screenName: 'cd',
  applicationName: 'an',
  applicationId: 'aid',
  applicationVersion: 'av',
  userAgentOverride: 'ua',
  eventCategory: 'ec',
  eventAction: 'ea',
  eventLabel: 'el',
  eventValue: 'ev',
  screenResolution: 'sr',
  documentHostName: 'dh',
  'non-interactionHit': 'ni',
  transactionId: 'ti',
  currencyCode: 'cu',
  hitType: 't',
  exceptionDescription: 'exd',
  isExceptionFatal: 'exf',
};

/** The services write "Silk &amp; Ember", screens "Silk & Ember": reports know a product by one name. */
const inPlainText = (value: unknown): string => String(value).replace(/&#?\w+;/g, (entity) => decodeEntities(entity));

const uuid = /^([\da-f]{8})-?([\da-f]{4})-?(4[\da-f]{3})-?([89ab][\da-f]{3})-?([\da-f]{12})$/i;
const cookieId = /^\d+\.\d+$/;

/** Analytics knows a phone by one of these two forms. */
const usable = (id: string): string | undefined =>
  cookieId.test(id) ? id : uuid.exec(id)?.slice(1).join('-').toLowerCase();

const mostHitsInRequest = 10;

/** One phone, as the collector of the Measurement Protocol knows it. */
export class Visitor {
  readonly clientId: string;
  private readonly persistent: Record<string, unknown> = {};
  private waiting: string[] = [];

  constructor(
    private readonly trackingId: string,
    storedId: string | null,
    private readonly headers: Readonly<Record<string, string>>,
  ) {
    this.clientId = usable(storedId ?? '') ?? randomUUID();
  }

  /** A field that goes with every later hit. */
  set(name: string, value: unknown): void {
    this.persistent[name] = value;
  }

  screenView(fields: Fields): void {
    this.send('screenview', fields, ['cd', 'an']);
  }

  event(fields: Fields): void {
    this.send('event', fields, ['ec', 'ea']);
  }

  exception({ isExceptionFatal, ...fields }: Fields): void {
    this.send('exception', { ...fields, isExceptionFatal: isExceptionFatal ? 1 : undefined }, []);
  }

  /** The collector drops a hit that lacks what it needs, so such a one is not sent. */
  private send(type: string, fields: Fields, needed: readonly string[]): void {
    const hit: Record<string, string> = { v: '1', tid: this.trackingId, cid: this.clientId, t: type };
    for (const [name, value] of Object.entries({ ...this.persistent, ...fields }))
      if (value !== undefined && value !== null && !Number.isNaN(value)) hit[keys[name] ?? name] = inPlainText(value);
    if (!needed.every((key) => hit[key])) return;

    const pairs = Object.entries(hit).map(([key, value]) => `${key}=${encodeURIComponent(value)}`);
    // Hits that are made together leave together.
    if (this.waiting.push(pairs.join('&')) === 1) void Promise.resolve().then(() => this.flush());
  }

  private flush(): void {
    const hits = this.waiting.splice(0, mostHitsInRequest);
    if (hits.length === 0) return;
    const path = hits.length === 1 ? 'collect' : 'batch';
    const request = { method: 'POST', headers: this.headers, body: hits.join('\n') };
    fetch(`https://${analyticsHost}/${path}`, request).catch(() => undefined);
    this.flush();
  }
}
