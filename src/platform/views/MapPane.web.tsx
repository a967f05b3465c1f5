// The library of the phones cannot even be loaded in a browser.
export { PlainMap as MapPane } from './PlainMap';
