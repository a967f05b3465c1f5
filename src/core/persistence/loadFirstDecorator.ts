import type { StorageEngine } from './storageEngine';

const notLoaded = new Error('Nothing is saved before the saved state has been loaded');

/**
 * Lets no save through until the load has succeeded. A slow storage would else lose what it holds to the state of a
 * start that has not seen it yet, and one that refuses to be read would lose it for a passing fault.
 */
export const loadFirstDecorator = (engine: StorageEngine): StorageEngine => {
  let isLoaded = false;

  return {
    load: async () => {
      const saved = await engine.load();
      isLoaded = true;
      return saved;
    },
    save: (state) => (isLoaded ? engine.save(state) : Promise.reject(notLoaded)),
  };
};
