import { links } from './links';
import { os } from './os';

interface Place {
  name: string;
  latitude: number;
  longitude: number;
}

/** Shows a place in the phone's own application for maps or, without one, on the web site at the given host. */
export const openMapApp = async ({ name, latitude, longitude }: Place, webHost: string): Promise<void> => {
  // A "&" in the name would end the query.
  const title = encodeURIComponent(name);
  const point = `${latitude},${longitude}`;
  const address = os === 'ios' ? `maps:0,0?q=${title}@${point}` : `geo:0,0?q=${point}(${title})`;
  if (await links.canOpen(address)) await links.open(address);
  else await links.openWeb(`https://${webHost}/maps/@${point}?q=${title}`);
};
