import type { Experiment } from '../state';

/** A line of text under the toolbar of every screen that it is served for. */
const lineUnderToolbar = (text: string) => `
  const { Fragment, createElement } = React;
  const { Surface, Text } = ReactNative;
  const Line = ({ children }) =>
    createElement(Fragment, null, children,
      createElement(Surface, { style: { padding: 12 } }, createElement(Text, null, ${JSON.stringify(text)})));
  Orbel.modifyComponent('Toolbar', Line);
`;

/**
 * The number behind a variation's colon is the feature flag that it switches on. Variations with snippets need names of
 * their own: the app keeps the first snippet that it gets under a name.
 */
export const experiments: Experiment[] = [
  {
    name: 'native-cart',
    description: 'Keeps the cart inside the app instead of going straight to billing.',
    variations: [{ name: 'Control' }, { name: 'Native cart:172986793' }],
  },
  {
    name: 'third-party-login',
    description: 'Offers Facebook, Google and Apple on the sign-in screens.',
    variations: [{ name: 'Control' }, { name: 'One tap:171117369' }],
  },
  {
    name: 'covid-19-terms',
    description: 'Adds a link to the billing terms.',
    variations: [{ name: 'Control' }, { name: 'Link:174027354' }],
  },
  {
    name: 'all-in-prices',
    description: 'Has the scripts of other experiments show prices of shows with all fees. No screen does so itself.',
    variations: [{ name: 'Control' }, { name: 'All in:150375275' }],
  },
  {
    name: 'home-greeting',
    description: 'Runs a snippet on Home that only says so in the log.',
    variations: [{ name: 'Greeting', paths: ['/'], snippet: ['console.log("The greeting experiment is on");'] }],
  },
  {
    name: 'home-line',
    description: 'Puts a line of text under the toolbar of Home.',
    variations: [{ name: 'Line on Home', paths: ['/'], snippet: [lineUnderToolbar('Tonight: two for one')] }],
  },
  {
    name: 'shows-line',
    description: 'Puts a line of text under the toolbar of the shows.',
    variations: [
      {
        name: 'Line on the shows',
        // The route's path, letter by letter.
        paths: ['/searchresults/shows(/:startDate/-/:endDate)(/category/:categoryId)(/sort/:sortId)'],
        snippet: [lineUnderToolbar('Every show can be changed until the day before')],
      },
    ],
  },
  {
    name: 'results-ranking',
    description: 'Lists by what sold best this week in place of this month. The service does it by itself.',
    serverSide: true,
    variations: [{ name: 'Month' }, { name: 'Week' }],
  },
  {
    name: 'another-build',
    description: 'Labelled for a build that does not exist: no app may apply it.',
    labels: ['NOWHERE-PRODUCTION-0.0-none'],
    variations: [{ name: 'Never seen:172986793' }],
  },
  {
    name: 'script-update',
    description: 'Splits shoppers between two updates of the script.',
    bundleSplitter: true,
    variations: [
      { name: 'Present', labels: ['ANDROID-PRODUCTION-2.2.2-none', 'IOS-PRODUCTION-2.2.2-none'] },
      { name: 'Next', labels: ['ANDROID-PRODUCTION-2.2.3-L1', 'IOS-PRODUCTION-2.2.3-L1'] },
    ],
  },
];
