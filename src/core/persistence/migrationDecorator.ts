import type { SavedState, StorageEngine } from './storageEngine';

export interface Migration {
  /** The version that it leads to. */
  version: number;
  migrate: (saved: SavedState) => SavedState;
}

/** Marks what is saved with the version of its form, and brings what an older app saved into the present form. */
export const migrationDecorator = (
  engine: StorageEngine,
  currentVersion: number,
  versionKey = 'meta.state.version',
  migrations: readonly Migration[] = [],
): StorageEngine => ({
  load: async () => {
    const { [versionKey]: version, ...saved } = await engine.load();
    const savedVersion = typeof version === 'number' ? version : 0;
    return migrations
      .filter((migration) => migration.version > savedVersion && migration.version <= currentVersion)
      .sort((one, other) => one.version - other.version)
      .reduce((state, { migrate }) => migrate(state), saved);
  },
  save: (state) => engine.save({ ...state, [versionKey]: currentVersion }),
});
