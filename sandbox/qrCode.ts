import { crc32, deflateSync } from 'node:zlib';
import { toQR } from 'toqr';

const signature = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);

/** Length, name, content and checksum. */
const chunk = (name: string, content: Buffer): Buffer => {
  const named = Buffer.concat([Buffer.from(name, 'latin1'), content]);
  const framed = Buffer.alloc(named.length + 8);
  framed.writeUInt32BE(content.length);
  named.copy(framed, 4);
  framed.writeUInt32BE(crc32(named), named.length + 4);
  return framed;
};

const dot = 12;
/** White around the code, in dots: scanners need it. */
const margin = 4;

/** A text as a QR code: a PNG picture in black and white. */
export const qrCode = (text: string): Buffer => {
  const code = toQR(text);
  const dots = Math.sqrt(code.length);
  const size = (dots + 2 * margin) * dot;
  const at = (pixel: number) => Math.floor(pixel / dot) - margin;
  const isBlack = (x: number, y: number) => x >= 0 && y >= 0 && x < dots && y < dots && Boolean(code[y * dots + x]);
  const rows = Array.from({ length: size }, (_, y) => [
    0,
    ...Array.from({ length: size }, (__, x) => (isBlack(at(x), at(y)) ? 0 : 255)),
  ]);
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size);
  header.writeUInt32BE(size, 4);
  // Eight bits for each pixel, and no colours.
  header.writeUInt8(8, 8);
  const pixels = deflateSync(Buffer.from(rows.flat()));
  return Buffer.concat([signature, chunk('IHDR', header), chunk('IDAT', pixels), chunk('IEND', Buffer.alloc(0))]);
};
