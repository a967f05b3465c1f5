import { SkuInfo } from '../api.constants';
import { PRIMARY_IMAGES_ONLY } from '../requestNodes';
import { getCrossSell, getMerchList } from './merchandising';

const { controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

test('lists come by their codes, one or several, with the products that they name', async () => {
  const one = await getMerchList({ merchListCode: 'short', rows: 2, skuInfoFlags: SkuInfo.Flags.Images });
  expect(one).toMatchObject({ merchListsByCode: { short: { Items: { Item: [{}, {}] } } }, refInfoById: { 101: {} } });
  expect(controls.requests()[0]?.body).toMatchObject({
    MerchandisingListRequest: {
      '@QueryType': 'FROM_PRICE',
      ResultsDirectives: {
        IncludeRefInfo: { IncludeSkuInfo: { SkuInfo: [{ '@Name': 'Images' }] } },
        Page: { '@ResultsPerPage': 2 },
        ResponseFilters: { JSONPathExclusion: [{ '@Expression': PRIMARY_IMAGES_ONLY }] },
      },
    },
  });
  const several = await getMerchList({ merchListCodes: ['short', 'opaque_hotels'] });
  expect(Object.keys(several.merchListsByCode)).toEqual(['short', 'opaque_hotels']);
  await expect(getMerchList({})).rejects.toThrow('Missing merch list code');
  controls.addFault({
    call: 'requestMerchandisingList',
    raw: '{"MerchandisingResponse":{"MerchandisingResult":null}}',
  });
  expect(await getMerchList({ merchListCode: 'short' })).toEqual({ merchListsByCode: {}, refInfoById: {} });
});

test('what goes with a cart leaves out what is in it, for the days of the visit', async () => {
  const query = {
    crossSellListCode: 'short',
    crossSellType: 'AVAILABILITY_SEARCH',
    startDate: '2027-03-06',
    endDate: '2027-03-07',
    orderItems: [{ '@ProductId': 101 }],
  };
  const { crossSellByCode } = await getCrossSell(query);
  expect(crossSellByCode.short?.Items?.Item?.map((item) => item['@ProductId'])).toEqual([102, 103]);
  expect(await getCrossSell({ ...query })).toHaveProperty('crossSellByCode', crossSellByCode);
  expect(controls.requests()).toMatchObject([
    { body: { CrossSellRequest: { AvailabilityQuery: { DateCriteria: { EndDate: '2027-03-07T00:00:00' } } } } },
  ]);
});
