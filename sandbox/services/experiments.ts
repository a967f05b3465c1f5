import { createRequire } from 'node:module';
import { Reply, type Route, type ServiceRequest } from '../service';
import type { Experiment, State } from '../state';

const load = createRequire(__filename);

/**
 * Phones compile a snippet with their own script engine, which gets some of the language wrong: functions made in a loop
 * all see its last value, and `await` can give nothing. So whoever serves snippets compiles them for Android first.
 */
const forPhones = (snippet: string): string => {
  // Loads for half a second, and few ask for it.
  const { transformSync } = load('@babel/core') as typeof import('@babel/core');
  try {
    const compiled = transformSync(snippet, {
      filename: 'snippet.js',
      configFile: false,
      sourceType: 'script',
      presets: [[load.resolve('babel-preset-expo'), { enableBabelRuntime: false }]],
      caller: { name: 'metro', platform: 'android', engine: 'hermes' } as never,
    });
    return compiled?.code ?? snippet;
  } catch {
    // Let the app see what a snippet does that does not compile.
    return snippet;
  }
};

/** At its first start an app has no cookie yet. */
const userOf = ({ cookies }: ServiceRequest) => cookies.forklineid || 'anonymous';

/** What stands behind "forkline/" in a path: USER/EXPERIMENT/GROUP/VARIATION, as the links of the responses name it. */
const partsOf = ({ path }: ServiceRequest) =>
  path
    .replace(/^.*forkline\//, '')
    .split('/')
    .map(decodeURIComponent);

const linkTo = (...parts: string[]) => ['/forkline', ...parts.map(encodeURIComponent)].join('/');

const group = 'variants';

const experimentsFor = (user: string, { experiments, assignments }: State) => {
  const own = { ...assignments.everybody, ...assignments[user] };
  return experiments.flatMap(({ name, labels, variations }, index) => {
    const assigned = variations.findIndex((variation) => variation.name === own[name]);
    const variation = variations[assigned];
    if (!variation) return [];
    const { paths, snippet = [] } = variation;
    return [
      {
        name,
        reportingId: `x${index + 1}.${assigned + 1}`,
        labels,
        variations: [{ name: variation.name, paths, snippet: snippet.map(forPhones) }],
      },
    ];
  });
};

/** What the developer overlay shows; the variation that applies to the user has no links. */
const described = (user: string, active: string | undefined, experiment: Experiment) => ({
  name: experiment.name,
  description: experiment.description,
  clientSide: !experiment.serverSide,
  labels: experiment.labels ?? [],
  bundleSplitter: experiment.bundleSplitter ?? false,
  links: active ? [{ rel: 'deactivate', href: linkTo(user, experiment.name), method: 'DELETE' }] : [],
  groups: [
    {
      name: group,
      variations: experiment.variations.map(({ name, labels = [] }) => ({
        name,
        labels,
        links:
          name === active ? [] : [{ rel: 'activate', href: linkTo(user, experiment.name, group, name), method: 'PUT' }],
      })),
    },
  ],
});

export const experimentRoutes: readonly Route[] = [
  {
    call: 'clientExperiment',
    handle: (request, state) => {
      const experiments = experimentsFor(userOf(request), state);
      return { applicableExperiments: experiments, reportableExperiments: experiments };
    },
  },
  {
    call: 'forkline',
    method: 'GET',
    path: /forkline\/[^/]+$/,
    handle: (request, state) => {
      const [user = ''] = partsOf(request);
      return {
        experiments: state.experiments.map((experiment) =>
          described(user, state.assignments[user]?.[experiment.name], experiment),
        ),
      };
    },
  },
  {
    call: 'activate',
    method: 'PUT',
    path: /forkline(\/[^/]+){4}$/,
    handle: (request, state) => {
      const [user = '', experiment = '', , variation = ''] = partsOf(request);
      const known = state.experiments.find(({ name }) => name === experiment)?.variations;
      if (!known?.some(({ name }) => name === variation)) return new Reply({ status: 404 });
      state.assignments[user] = { ...state.assignments[user], [experiment]: variation };
      return new Reply({ status: 204 });
    },
  },
  {
    call: 'deactivate',
    method: 'DELETE',
    path: /forkline(\/[^/]+){2}$/,
    handle: (request, state) => {
      const [user = '', experiment = ''] = partsOf(request);
      delete state.assignments[user]?.[experiment];
      return new Reply({ status: 204 });
    },
  },
];
