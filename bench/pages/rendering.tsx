import { type ReactNode, useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { Hosts } from '@/app/Hosts';
import { createAppStore } from '@/app/store';
import { storageLoaded } from '@/core/store/storageLoaded';
import { type Store, storeHolder } from '@/core/store/storeHolder';
import { createContainer, createStack } from '@/navigation/toolkit';
import { registerApp } from '@/platform/appRegistry';

let show: (content: ReactNode) => void;

const Page = () => {
  const [content, setContent] = useState<ReactNode>(null);
  useEffect(() => {
    show = setContent;
  }, []);
  return content;
};

const Navigators = createContainer(createStack({ Page: { screen: Page } }, { initialRoute: 'Page' }));

/** Milliseconds until the browser has laid the content out, in place of what was there. */
export const timeOf = (content: ReactNode): number => {
  const begun = performance.now();
  flushSync(() => show(content));
  document.body.getBoundingClientRect();
  return performance.now() - begun;
};

/** The same, and takes it away again. */
export const timeAlone = (content: ReactNode): number => {
  const milliseconds = timeOf(content);
  timeOf(null);
  return milliseconds;
};

/** Opens an empty screen of the app, and calls `measure` once it has come to rest. */
export const openRendering = (name: string, measure: (store: Store) => void): void => {
  createAppStore();
  void storageLoaded.then(() => {
    const { store } = storeHolder;
    if (!store) return;
    registerApp(name, () => (
      <Hosts store={store}>
        <Navigators screenProps={{}} onMount={() => setTimeout(() => measure(store), 1000)} />
      </Hosts>
    ));
  });
};
