import { isRecord } from '@/core/util/isRecord';
import { giveFrames } from '@/platform/appState';

/** Lists, and records of more members than this, are written this many members at a time. */
const GROUP = 20;

/** Milliseconds after which the thread gets a break. */
const STRETCH = 3;

/** State never changes in place, so the text of a list or large record holds as long as the object lives. */
const texts = new WeakMap<object, string>();

/**
 * The JSON text of a state. A seat map is a megabyte of it: only what has changed since the last time is written out
 * anew, and in steps that leave the screen its frames.
 */
export const stateText = async (state: object): Promise<string> => {
  const pieces: Piece[] = [];
  collect(state, pieces);

  const rest = breaks();
  const written: string[] = [];
  for (const piece of pieces) written.push(typeof piece === 'string' ? piece : await writeOut(piece, rest));
  return written.join('');
};

/** Text that stands as it is, or a list or large record that is still to be written. */
type Piece = string | object;

const collect = (value: unknown, pieces: Piece[]): void => {
  if (Array.isArray(value)) pieces.push(value);
  else if (isRecord(value)) collectMembers(value, pieces);
  else pieces.push(JSON.stringify(value) ?? 'null');
};

const collectMembers = (record: Record<string, unknown>, pieces: Piece[]): void => {
  const members = Object.entries(record).filter(([, value]) => value !== undefined && typeof value !== 'function');
  if (members.length > GROUP) {
    pieces.push(record);
    return;
  }
  members.forEach(([name, value], i) => {
    pieces.push(`${i === 0 ? '{' : ','}${JSON.stringify(name)}:`);
    collect(value, pieces);
  });
  pieces.push(members.length === 0 ? '{}' : '}');
};

const writeOut = async (value: object, rest: () => Promise<void>): Promise<string> => {
  const held = texts.get(value);
  if (held !== undefined) return held;

  const groups: object[] = Array.isArray(value)
    ? inGroups(value)
    : inGroups(Object.entries(value)).map((members) => Object.fromEntries(members));
  const written: string[] = [];
  for (const group of groups) {
    const members = JSON.stringify(group).slice(1, -1);
    if (members) written.push(members);
    await rest();
  }

  const text = Array.isArray(value) ? `[${written.join()}]` : `{${written.join()}}`;
  texts.set(value, text);
  return text;
};

const inGroups = <Member>(members: readonly Member[]): Member[][] =>
  Array.from({ length: Math.ceil(members.length / GROUP) }, (_, i) => members.slice(i * GROUP, (i + 1) * GROUP));

/** Lets the thread turn to other things whenever a stretch of work has become long. */
const breaks = () => {
  let since = Date.now();
  return async () => {
    if (Date.now() - since < STRETCH) return;
    await giveFrames();
    since = Date.now();
  };
};
