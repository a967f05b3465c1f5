import { ContentDetail, ImageSize, ImageTag, ProductInfo } from './api.constants';

test('flags become the names that a request lists, in the order of the table', () => {
  const { Provider, FromPrice } = ProductInfo.Flags;

  expect(ProductInfo.flagsToApiValues(Provider | FromPrice)).toEqual([
    { '@Name': 'FromPrice' },
    { '@Name': 'Provider' },
  ]);
  expect(ProductInfo.flagsToApiValues(0)).toEqual([]);
});

test.each([
  [
    ImageSize.flagsToApiExclusions(ImageSize.Flags.Small | ImageSize.Flags.Large),
    "$..Content.Images.Image[?(@.@Size != 'LARGE' && @.@Size != 'SMALL')]",
  ],
  [
    ImageTag.flagsToApiExclusions(ImageTag.Flags.Mobile_Pdp_Hero),
    "$..Content.Images.Image[?(@.Tags.Tag[0] != 'MOBILE_PDP_HERO')]",
  ],
  [
    ContentDetail.flagsToApiExclusions(ContentDetail.Flags.Hours_of_operation),
    "$..Content.Details.Detail[?(@.Name != 'Hours of operation')]",
  ],
  [ContentDetail.flagsToApiExclusions(0), '$..Content.Details.Detail[?()]'],
])('pictures and details are left out by %s', (expression, expected) => expect(expression).toBe(expected));
