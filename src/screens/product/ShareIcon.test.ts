import { OrbelDate } from '@/core/dates';
import { linkTo } from './ShareIcon';

const days = { startDate: new OrbelDate('2027-03-05'), endDate: new OrbelDate('2027-04-04') };

test.each([
  ['Silk &amp; Ember', days, 'silk-ember/dates/20270305/20270404'],
  ["Rock & Roll's Best", { startDate: days.startDate }, 'rock-rolls-best'],
  ['AC/DC #1', {}, 'ac%2Fdc-%231'],
])('the link to %s leads to its page on the web site', (ProductName, dates, expected) => {
  const link = linkTo({ ProductId: 101, ProductTypeCode: 'SHOW', ProductName }, dates);
  expect(link).toBe(`https://m.example.com/iv2/ardenza-shows/101/${expected}`);
});
