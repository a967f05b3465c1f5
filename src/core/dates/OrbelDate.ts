import { type Digits, militaryTimeToCivilian, two } from './civilianTime';
import { cityHoursBehindUtc, isPacificDst, onPhoneClock, readText, readUrlText } from './wallClock';

const INVALID = 'Invalid Date';

const instantOf = (value: OrbelDate | Date | number | string | null | undefined): number => {
  if (value === null || value === undefined) return NaN;
  if (typeof value !== 'string') return value.valueOf();
  const { clock, aheadOfUtc } = readText(value);
  return aheadOfUtc === undefined ? onPhoneClock(clock) : clock - aheadOfUtc;
};

/**
 * The app's date with time: an instant, whose fields are read and set on the phone's clock.
 *
 * Nearly every value in the app is the city's time: its fields show what the city's clocks show, wherever the phone is.
 * Compare such values with `getPacificOrbelDate()`, never with `new OrbelDate()`, and write them with `toApi` or `toUrl`,
 * never with `toISOString`.
 *
 * Setters change the value in place, and fail on a frozen one: copy what you did not make.
 */
export class OrbelDate {
  private time: number;

  constructor();
  /** Reads service dates and date-times, M/D/YYYY and ISO texts; what it cannot read makes an invalid date. */
  constructor(value: OrbelDate | Date | number | string | null | undefined);
  /** The month counts from 0. Values past the end of their range roll over. */
  constructor(year: Digits, month: Digits, day: Digits, hours?: Digits, minutes?: Digits);
  constructor(...given: (OrbelDate | Date | Digits | null | undefined)[]) {
    if (given.length === 0) this.time = Date.now();
    else if (given.length === 1) this.time = instantOf(given[0]);
    else {
      const [year, month, day, hours = 0, minutes = 0] = given;
      this.time = new Date(Number(year), Number(month), Number(day), Number(hours), Number(minutes)).getTime();
    }
  }

  /** The start of the day that a service date, or a service date-time, names. */
  static fromApi(text: string): OrbelDate {
    return new OrbelDate(text.slice(0, 'YYYY-MM-DD'.length));
  }

  /** Throws on a text that is not YYYYMMDD or YYYYMMDD-HHmm: such texts come from links. */
  static fromUrl(text: string): OrbelDate {
    const clock = readUrlText(text);
    if (Number.isNaN(clock)) throw new Error('This is no date of a link.');
    return new OrbelDate(onPhoneClock(clock));
  }

  private get fields(): Date {
    return new Date(this.time);
  }

  /** YYYY-MM-DD, or YYYY-MM-DDTHH:mm:ss. */
  toApi(withTime = false): string {
    if (Number.isNaN(this.time)) return INVALID;
    const { fields } = this;
    const date = `${String(fields.getFullYear()).padStart(4, '0')}-${two(fields.getMonth() + 1)}-${two(fields.getDate())}`;
    return withTime
      ? `${date}T${two(fields.getHours())}:${two(fields.getMinutes())}:${two(fields.getSeconds())}`
      : date;
  }

  /** YYYYMMDD, or YYYYMMDD-HHmm. */
  toUrl(withTime = false): string {
    if (Number.isNaN(this.time)) return INVALID;
    const date = this.toApi().replaceAll('-', '');
    return withTime ? `${date}-${this.getPaddedHours()}${this.getPaddedMinutes()}` : date;
  }

  toAnalytics(): string {
    return this.toApi();
  }

  /** In UTC: of the city's time it names another hour, and often another day. */
  toISOString(): string {
    return Number.isNaN(this.time) ? INVALID : this.fields.toISOString();
  }

  toString(): string {
    return this.toApi(true);
  }

  valueOf(): number {
    return this.time;
  }

  getTime(): number {
    return this.time;
  }

  setTime(milliseconds: number): void {
    // Our scripts do not run in strict mode, where a plain assignment would say this by itself.
    if (!Reflect.set(this, 'time', milliseconds)) throw new TypeError('This date is frozen: change a copy.');
  }

  getFullYear(): number {
    return this.fields.getFullYear();
  }

  /** From 0. */
  getMonth(): number {
    return this.fields.getMonth();
  }

  getDate(): number {
    return this.fields.getDate();
  }

  /** From 0 for Sunday. */
  getDay(): number {
    return this.fields.getDay();
  }

  getHours(): number {
    return this.fields.getHours();
  }

  getMinutes(): number {
    return this.fields.getMinutes();
  }

  getPaddedHours(): string {
    return two(this.getHours());
  }

  getPaddedMinutes(): string {
    return two(this.getMinutes());
  }

  setDate(day: number): void {
    this.setTime(this.fields.setDate(day));
  }

  setHours(hours: number): void {
    this.setTime(this.fields.setHours(hours));
  }

  setMinutes(minutes: number): void {
    this.setTime(this.fields.setMinutes(minutes));
  }

  /** Minutes by which the phone's clock is behind UTC. */
  getTimezoneOffset(): number {
    return this.fields.getTimezoneOffset();
  }

  /** Whether the city has daylight-saving time at this instant. */
  isDst(): boolean {
    return isPacificDst(this.time);
  }

  /** Hours by which the city is behind UTC at this instant. */
  getPacificTimeOffset(): number {
    return cityHoursBehindUtc(this.time);
  }

  /** The same instant or, with the unit "date" (also written 4), the same calendar day. */
  equals(other: OrbelDate | null | undefined, unit?: 'date' | 4): boolean {
    if (!other) return false;
    return unit ? this.isSameDate(other) : this.time === other.time;
  }

  isSameDate(other: OrbelDate | null | undefined): boolean {
    return !!other && !Number.isNaN(this.time) && this.toApi() === other.toApi();
  }

  getParts(): { year: number; month: number; day: number } {
    const { fields } = this;
    return { year: fields.getFullYear(), month: fields.getMonth(), day: fields.getDate() };
  }

  /** "7:30 PM" */
  getCivilianTime(): string {
    return militaryTimeToCivilian(this.getHours(), this.getMinutes());
  }
}
