interface Visited {
  /** The names that lead here from the top, when the walk tracks paths; else empty. */
  path: readonly string[];
  /** The record or list that holds the member. */
  parent: object;
  value: unknown;
}

interface WalkOptions {
  /** Gets every record, list and null. Return true to keep the walk out of it. */
  branch?: (name: string, visited: Visited) => boolean | void;
  /** Gets every other member, one without a value included. */
  leaf?: (name: string, visited: Visited) => void;
  trackPaths?: boolean;
}

const untracked: readonly string[] = [];

/** Visits all that a record holds, level by level, the members of each record in their order. */
export const objectWalker = (record: object, { branch, leaf, trackPaths }: WalkOptions): void => {
  const found = [{ holder: record, path: untracked }];
  // The list grows while it is gone through.
  for (const { holder, path } of found) {
    for (const [name, value] of Object.entries(holder) as [string, unknown][]) {
      const visited = { path: trackPaths ? [...path, name] : untracked, parent: holder, value };
      if (typeof value !== 'object') leaf?.(name, visited);
      else if (!branch?.(name, visited) && value) found.push({ holder: value, path: visited.path });
    }
  }
};
