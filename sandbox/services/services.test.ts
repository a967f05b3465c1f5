import { at, type JsonRecord, list } from '../json';

const { origin, controls } = sandbox;

beforeEach(() => {
  controls.setClock({ cityTime: '2027-03-05T10:00:00', frozen: true });
});

const get = async (path: string) => (await fetch(`${origin}/${path}`)).json();

const post = async (path: string, body: unknown) => {
  const response = await fetch(`${origin}/ws.example.com/v1/${path}`, { method: 'POST', body: JSON.stringify(body) });
  return response.json();
};

const ClientInfo = { Tags: { Tag: [{ Key: 'session_id', Value: '3f9a' }] } };

test('a variation applies to the user who activated it, until it is deactivated', async () => {
  const host = 'www.example.com';
  const experiments = async (forklineid: string) => {
    const address = `${origin}/${host}/forkline/clientExperiment/?_=1`;
    const response = await fetch(address, { method: 'POST', headers: { Cookie: `forklineid=${forklineid}` } });
    return (await response.json()).applicableExperiments;
  };
  const linkOf = async (path: string) => {
    const { experiments: all } = await get(`${host}/forkline/12.7`);
    return at(
      all.find((experiment: { name: string }) => experiment.name === 'native-cart'),
      path,
    ) as string;
  };
  const href = await linkOf('groups.variations.links.href');
  expect(href).toContain('Control');
  await fetch(`${origin}/${host}${href.replace('Control', 'Native%20cart%3A172986793')}`, { method: 'PUT' });
  expect(await experiments('12.7')).toMatchObject([{ variations: [{ name: 'Native cart:172986793', snippet: [] }] }]);
  expect(await experiments('somebody')).toEqual([]);
  await fetch(`${origin}/${host}${await linkOf('links.href')}`, { method: 'DELETE' });
  expect(await experiments('12.7')).toEqual([]);
});

test('a snippet is served compiled, and changes the toolbar', async () => {
  controls.change(['assignments', 'anonymous'], { 'home-line': 'Line on Home' });
  const response = await fetch(`${origin}/www.example.com/forkline/clientExperiment/`, { method: 'POST' });
  const { applicableExperiments } = await response.json();
  const { snippet, paths } = applicableExperiments[0].variations[0];
  expect(paths).toEqual(['/']);
  const modifyComponent = jest.fn();
  new Function('React', 'ReactNative', 'Orbel', snippet[0])({}, {}, { modifyComponent });
  expect(modifyComponent).toHaveBeenCalledWith('Toolbar', expect.any(Function));
});

test('analytics hits are kept in order, and those that the collector would drop are told', async () => {
  const send = (path: string, lines: readonly string[]) =>
    fetch(`${origin}/hits.example.com/${path}`, { method: 'POST', body: lines.join('\n') });
  const hit = (name: string) => `v=1&tid=T&cid=C&t=event&ec=c&ea=${name}`;
  await send('collect', [hit('one%20')]);
  await send('batch', [hit('two'), hit('three')]);
  expect(controls.hits().map(({ ea }) => ea)).toEqual(['one ', 'two', 'three']);
  await send('batch', [hit('alone')]);
  await send('collect', ['v=1&t=event']);
  await send('collect', ['v=1&tid=T&cid=C&t=screenview&cd=Home']);
  await send('collect', [hit('x'.repeat(8192))]);
  expect(controls.requests().map(({ problem }) => problem)).toEqual([
    undefined,
    undefined,
    '1 hits in one request',
    'A hit without tid, cid, ec, ea',
    'A hit without an',
    'A hit of more than 8192 bytes',
  ]);
  controls.reset();
});

test('figures of reviews agree with the reviews, wherever they are asked for', async () => {
  const service = 'reviews.example.com/data/reviews.json?passkey=k&filter=ProductId:101';
  const all = await get(`${service}&limit=2000`);
  const { ReviewStatistics } = all.Includes.Products[101];
  const count = all.Results.length;
  expect(count).toBe(1876);
  expect(ReviewStatistics.TotalReviewCount).toBe(count);
  const stars = all.Results.reduce((sum: number, { Rating }: { Rating: number }) => sum + Rating, 0);
  expect(ReviewStatistics.AverageOverallRating).toBeCloseTo(stars / count, 2);
  // Two of them have come in the same second, and some stars without a word.
  expect(new Set(all.Results.map((review: JsonRecord) => review.SubmissionTime)).size).toBe(count - 1);
  expect(all.Results[5]).not.toHaveProperty('ReviewText');
  expect(await get('ws.example.com/bv-cache/site/stats/101,999')).toEqual({
    Results: [{ Id: '101', ReviewStatistics }],
  });

  const phrase = await get(`${service}&Filter=Rating:gte:3&limit=1&Search=seats`);
  expect(phrase.TotalResults).toBeGreaterThan(phrase.Results.length);
  expect(phrase.Results[0].ReviewText).toMatch(/seats/i);
  expect((await fetch(`${origin}/reviews.example.com/data/reviews.json`)).status).toBe(403);
});

test('pictures and films come under any address, films also in pieces', async () => {
  const picture = async (path: string) => (await fetch(`${origin}/assets.example.com/${path}`)).text();
  expect(await picture('artwork/HOTEL-04.JPG')).toBe(await picture('somewhere/hotel-04.jpg'));
  expect(await picture('media/home.png')).toBe(await picture('artwork/skyline.jpg'));
  expect(await picture('artwork/codes/S1-1.png')).not.toBe(await picture('artwork/codes/S1-2.png'));
  const address = `${origin}/assets.example.com/trailer.mp4`;
  const whole = Buffer.from(await (await fetch(address)).arrayBuffer());
  const piece = await fetch(address, { headers: { Range: 'bytes=100-' } });
  expect([piece.status, piece.headers.get('content-range')]).toEqual([
    206,
    `bytes 100-${whole.length - 1}/${whole.length}`,
  ]);
  expect(Buffer.from(await piece.arrayBuffer())).toEqual(whole.subarray(100));
});

test('one merchandising list stands under its code, several stand together', async () => {
  const ask = (ListCode: readonly string[]) =>
    post('requestMerchandisingList', { MerchandisingListRequest: { ClientInfo, ListSelection: { ListCode } } });
  const one = await ask(['short']);
  expect(
    list(at(one, 'MerchandisingResponse.MerchandisingResult.Items.Item')).map((item) => at(item, '@ProductId')),
  ).toEqual([101, 102, 103]);
  const { MerchandisingResult } = (await ask(['short', 'no such list'])).MerchandisingResponse;
  expect(MerchandisingResult).not.toHaveProperty('@Code');
  expect(MerchandisingResult.Children.MerchandisingResult).toMatchObject([
    { '@Code': 'short' },
    { '@Code': 'no such list' },
  ]);
});

test('a rate calendar begins today and leaves out sold-out nights', async () => {
  controls.change(['sold', '2011.2027-03-06T00:00'], 999);
  const response = await post('requestRateCalendar', {
    RateCalendarRequest: {
      '@StartMonth': 'MARCH',
      '@StartYear': 2027,
      '@NumberOfMonths': 2,
      SearchRequest: { ClientInfo, ProductsCriteria: { SkuCriteria: { '@SkuId': '2011' } } },
    },
  });
  const [march, april] = response.RateCalendarResponse.RateCalendar.map((calendar: never) =>
    list(at(calendar, 'MonthlyRates.MonthlyRate')).map((rate) => at(rate, '@date')),
  );
  expect(march.slice(0, 2)).toEqual(['2027-03-05T00:00:00', '2027-03-07T00:00:00']);
  expect(april).toHaveLength(30);
});
