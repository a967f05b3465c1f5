import './navigators';
import { App } from '@/app/App';
import { prepareApp } from '@/app/prepareApp';

// The app is part of this page's script, but does not run. A browser parses it all the same; phones get bytecode, where code
// that does not run costs a start next to nothing. So a start is compared with one that has the same code on board.
if ('neverThere' in globalThis) Object.assign(globalThis, { App, prepareApp });
