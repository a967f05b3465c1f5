import { createLogger } from '@/core/logger/logger';

/** Stores what its field holds and checks it. Gives whether the field is in order. */
export type CommitCheck = () => boolean | Promise<boolean>;

const logger = createLogger('orbel-app-retail-travel.forms.commitRegistry');

interface CheckedField {
  check: CommitCheck;
  /** Gives the input while it is shown with something wrong in it. */
  faultyInput?: () => { focus?(): void } | null;
}

/** By form id: the fields that are on screen, from top to bottom. */
const fieldsByForm = new Map<number, Set<CheckedField>>();

/**
 * Has a field checked whenever its form is committed, until the function that this returns is called. The next render comes
 * too late for that: the commit must wait for its fields.
 */
export const registerCommitCheck = (
  formId: number,
  check: CommitCheck,
  faultyInput?: CheckedField['faultyInput'],
): (() => void) => {
  const fields = fieldsByForm.get(formId) ?? new Set();
  fieldsByForm.set(formId, fields);
  const field = { check: joinWhileRunning(check), faultyInput };
  fields.add(field);
  return () => fields.delete(field);
};

/** Checks all fields of a form that are on screen. Gives whether all of them are in order. */
export const runCommitChecks = async (formId: number): Promise<boolean> => {
  const fields = [...(fieldsByForm.get(formId) ?? [])];
  const results = await Promise.all(fields.map(({ check }) => check()));
  return results.every(Boolean);
};

/** Brings the first field into view that tells an error, whoever has found it. */
export const focusFirstFault = (): void => {
  const inputs = [...fieldsByForm.values()].flatMap((fields) => [...fields].map(({ faultyInput }) => faultyInput?.()));
  inputs.find((input) => input?.focus)?.focus?.();
};

/** A second commit waits for a check that is under way. One that fails could not tell, so its field is not in order. */
const joinWhileRunning = (check: CommitCheck): CommitCheck => {
  let running: Promise<boolean> | undefined;

  const run = async () => {
    try {
      return await check();
    } catch (reason) {
      logger.error('A field could not be checked.', reason);
      return false;
    }
  };

  return () => {
    running ??= run().finally(() => {
      running = undefined;
    });
    return running;
  };
};
