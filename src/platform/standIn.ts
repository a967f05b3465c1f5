import { alert } from './alert';
import { buildConfig } from './buildConfig';

/** How a sheet can end: with a value, or failed. */
type Outcome<Value> = { text: string } & ({ value: Value } | { error: unknown });

/**
 * Takes the place of a phone's own sheet in the browser: whoever sits there, or a journey, picks how it ends. Production
 * builds have none.
 */
export const standIn = <Value>(title: string, outcomes: readonly Outcome<Value>[]): Promise<Value> =>
  buildConfig.ENV === 'production'
    ? Promise.reject(new Error(`${title} needs a phone.`))
    : new Promise((done, fail) =>
        alert(
          title,
          undefined,
          outcomes.map((outcome) => ({
            text: outcome.text,
            onPress: () => ('error' in outcome ? fail(outcome.error) : done(outcome.value)),
          })),
        ),
      );

/** A token as sign-in services give it, but unsigned: only the sandbox takes it. */
export const sandboxToken = (claims: Readonly<Record<string, unknown>>): string => {
  const part = (value: unknown) =>
    btoa(JSON.stringify(value)).replace(/=+$/, '').replaceAll('+', '-').replaceAll('/', '_');
  return `${part({ alg: 'none' })}.${part(claims)}.sandbox`;
};
