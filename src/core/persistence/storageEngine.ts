/** Keeps state on the device. The hybrid engine does the work; decorators around it have the same two operations. */
export interface StorageEngine {
  load(): Promise<SavedState>;
  save(state: object): Promise<void>;
  /** Ends the delay of a save, and resolves once none is pending. */
  saveNow?(): Promise<void>;
}

/** What was saved: a part of the state tree, as it comes back from JSON. */
export type SavedState = Record<string, unknown>;
