import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { qrCode } from '../qrCode';
import { Reply, type Route } from '../service';

const folder = join(__dirname, '../media');
const pictures = readdirSync(folder).filter((name) => /\.(jpg|png)$/.test(name));

/** How the pictures are named that stand for a word in an address. Home shows the city, and so do rides. */
const kinds: Readonly<Record<string, string>> = {
  seatmap: 'seatmap',
  home: 'skyline',
  limo: 'skyline',
  transportation: 'skyline',
  hotel: 'hotel',
  tour: 'tour',
  attraction: 'attraction',
  restaurant: 'restaurant',
  club: 'club',
};

/** The picture of that name; for any other, one whose kind stands in the path, and always the same one. */
const pictureFor = (address: string): string => {
  const path = address.toLowerCase();
  const name = path.slice(path.lastIndexOf('/') + 1);
  if (pictures.includes(name)) return name;
  const kind = Object.keys(kinds).find((word) => path.includes(word));
  const choice = pictures.filter((picture) => picture.startsWith(kinds[kind ?? ''] ?? 'show'));
  const sum = [...path].reduce((total, letter) => (total * 31 + letter.charCodeAt(0)) % 65_521, 0);
  return choice[sum % choice.length] ?? 'show-01.jpg';
};

/** Products have a film of a stage; the one of the city, which loops, stands behind screens. */
const filmFor = (path: string): Buffer =>
  readFileSync(join(folder, path.includes('/artwork/') ? 'show.webm' : 'skyline.webm'));

const cached = { 'Cache-Control': 'max-age=3600' };

export const mediaRoutes: readonly Route[] = [
  {
    call: 'code',
    method: 'GET',
    path: /\/codes\/[^/]+\.png$/,
    handle: ({ path }) =>
      new Reply({ type: 'image/png', headers: cached, body: qrCode(path.replace(/^.*\/|\.png$/g, '')) }),
  },
  {
    call: 'picture',
    method: 'GET',
    path: /\.(jpe?g|png|gif)$/i,
    handle: ({ path }) => {
      const name = pictureFor(path);
      const type = name.endsWith('.png') ? 'image/png' : 'image/jpeg';
      return new Reply({ type, headers: cached, body: readFileSync(join(folder, name)) });
    },
  },
  {
    call: 'film',
    method: 'GET',
    path: /\.mp4$/i,
    handle: ({ path, headers }) => {
      const film = filmFor(path);
      // Browsers play WebM under any file name. Players ask for pieces, and some refuse a server that only sends the whole.
      const type = 'video/webm';
      const [, from = '', until = ''] = /^bytes=(\d*)-(\d*)$/.exec(headers.range ?? '') ?? [];
      if (!from && !until) return new Reply({ type, headers: { 'Accept-Ranges': 'bytes' }, body: film });
      const start = from ? Number(from) : film.length - Number(until);
      const end = from && until ? Math.min(Number(until), film.length - 1) : film.length - 1;
      if (start > end) return new Reply({ status: 416, headers: { 'Content-Range': `bytes */${film.length}` } });
      return new Reply({
        status: 206,
        type,
        headers: { 'Accept-Ranges': 'bytes', 'Content-Range': `bytes ${start}-${end}/${film.length}` },
        body: film.subarray(start, end + 1),
      });
    },
  },
];
