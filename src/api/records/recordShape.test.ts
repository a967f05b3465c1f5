import { transformArrayFromApi } from '@/experiments/snippets/extras/search/recordShape';
import { transformObjectFromApi } from './recordShape';

const images = [{ '@Size': 'LARGE' }];
const row = {
  '@ProductId': 7,
  '@Name': 'attribute',
  Name: 'element',
  Price: null,
  Content: { '@IsNew': true, Images: { Image: images } },
};

test('attributes lose their "@" at every level, while lists stay the same objects', () => {
  const plain = transformObjectFromApi(row, { stripAts: true });

  expect(plain).toEqual({
    ProductId: 7,
    Name: 'element',
    Price: null,
    Content: { IsNew: true, Images: { Image: images } },
  });
  expect(plain.Content.Images.Image).toBe(images);
});

test('with the original keys kept, an element is not lost to an attribute of its name', () => {
  const content = { '@IsNew': true, IsNew: true, Images: { Image: images } };

  expect(transformObjectFromApi(row, { stripAts: true, preserveOriginal: true })).toEqual({
    ...row,
    ProductId: 7,
    Content: content,
  });
  expect(transformArrayFromApi([row], { stripAts: true, preserveOriginal: true })).toEqual([{ ...row, ProductId: 7 }]);
});

test('by default keys become camel case', () => {
  expect(transformObjectFromApi({ '@Row': 'A', SeatId: 1, ItemInfo: { '@SkuId': 2 }, $: 'text' })).toEqual({
    row: 'A',
    seatId: 1,
    itemInfo: { skuId: 2 },
    $: 'text',
  });
});
