import type { Experiment } from '../state';

/** The number behind a variation's colon is the feature flag that it switches on. */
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
    description: 'Shows prices of shows with the processing fee in them.',
    variations: [{ name: 'Control' }, { name: 'All in:150375275' }],
  },
  {
    name: 'home-greeting',
    description: 'Runs a snippet on Home that only says so in the log.',
    variations: [{ name: 'Greeting', paths: ['/'], snippet: ['console.log("The greeting experiment is on");'] }],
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
