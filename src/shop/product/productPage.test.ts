import { productDetailsResponse } from '@/shop/catalog/catalogData/productResponses';
import { openShop } from '@/testing/openShop';
import { getMobileSlideshow } from './productPage.selectors';

test('the pictures for phones begin with those made for the page, and show none twice', async () => {
  const image = (Path: string, size: string, ...Tag: string[]) => ({ Path, '@Size': size, Tags: { Tag } });
  const Image = [
    image('a', 'SLIDER', 'SLIDESHOW'),
    { ...image('b', 'LARGE', 'SLIDESHOW', 'GLOBAL'), '@IsPrimary': true },
    image('c', 'SMALL', 'SLIDESHOW'),
    image('d', 'LARGE', 'SLIDESHOW'),
  ];
  const { dispatch, read } = await openShop();
  await dispatch(productDetailsResponse(Promise.resolve({ productInfo: { Content: { Images: { Image } } } }), {}));
  expect(read(getMobileSlideshow).map(({ Path }) => Path)).toEqual(['b', 'a', 'd']);
});
