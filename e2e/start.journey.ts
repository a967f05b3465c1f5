import type { Shopper } from './shopper';

export default async function start({ opens, sees, shows }: Shopper) {
  await opens();
  await sees('Ardenza');
  await shows('the first screen');
}
