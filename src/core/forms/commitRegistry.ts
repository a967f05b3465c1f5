import { createLogger } from '@/core/logger/logger';

/** Stores what its field holds and checks it. Gives whether the field is in order. */
export type CommitCheck = () => boolean | Promise<boolean>;

const logger = createLogger('orbel-app-retail-travel.forms.commitRegistry');

/** By form id: the checks of the fields that are on screen. */
const checksByForm = new Map<number, Set<CommitCheck>>();

/**
 * Has a field checked whenever its form is committed, until the function that this returns is called. The next render comes
 * too late for that: the commit must wait for its fields.
 */
export const registerCommitCheck = (formId: number, check: CommitCheck): (() => void) => {
  const checks = checksByForm.get(formId) ?? new Set();
  checksByForm.set(formId, checks);
  const once = joinWhileRunning(check);
  checks.add(once);
  return () => checks.delete(once);
};

/** Checks all fields of a form that are on screen. Gives whether all of them are in order. */
export const runCommitChecks = async (formId: number): Promise<boolean> => {
  const results = await Promise.all([...(checksByForm.get(formId) ?? [])].map((check) => check()));
  return results.every(Boolean);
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
