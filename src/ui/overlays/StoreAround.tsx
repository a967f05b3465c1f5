import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { storeHolder } from '@/core/store/storeHolder';

/** Overlay elements lie outside the app's providers; inside this, they read the store and dispatch like any screen. */
export const StoreAround = ({ children }: { children: ReactNode }) => {
  const { store } = storeHolder;
  return store ? <Provider store={store}>{children}</Provider> : children;
};
