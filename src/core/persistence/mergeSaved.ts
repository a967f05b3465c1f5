import { isRecord } from '@/core/util/isRecord';

/**
 * Lays saved state over the state at hand, at every depth. A saved value of another kind than the one that it would
 * replace is left out: no reducer or screen expects it.
 */
export function mergeSaved<State>(held: State, saved: unknown): State;
export function mergeSaved(held: unknown, saved: unknown): unknown {
  if (held === undefined || held === null) return saved;
  if (kindOf(held) !== kindOf(saved)) return held;
  if (!isRecord(held) || !isRecord(saved)) return saved;
  const merged = { ...held };
  for (const [name, value] of Object.entries(saved)) merged[name] = mergeSaved(held[name], value);
  return merged;
}

const kindOf = (value: unknown) => {
  if (value === null) return 'nothing';
  return Array.isArray(value) ? 'list' : typeof value;
};
