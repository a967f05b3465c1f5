import { fetch } from '@/core/fetch';
import type { getForklineEndpoints } from '../forkline';

export interface OverlayConfig extends ReturnType<typeof getForklineEndpoints> {
  readonly userId?: string;
  /** The label of the running update. */
  readonly updateBundleVersion?: string;
}

/** Where the service takes a change; it names none that would change nothing. */
interface Link {
  readonly rel?: string;
  readonly href?: string;
  readonly method?: string;
}

interface ServiceVariation {
  readonly name: string;
  readonly links: readonly Link[];
  readonly labels?: readonly string[];
}

interface ServiceGroup {
  readonly name: string;
  readonly variations: readonly ServiceVariation[];
}

interface ServiceExperiment {
  readonly name: string;
  readonly description?: string;
  readonly clientSide?: boolean;
  readonly labels?: readonly string[];
  readonly bundleSplitter?: boolean;
  readonly links?: readonly Link[];
  readonly groups: readonly ServiceGroup[];
}

export interface Variant extends ServiceVariation {
  readonly id: string;
  readonly experimentId: string;
  readonly groupId: string;
  /** The shopper has it now. */
  readonly active: boolean;
}

interface VariantGroup extends Omit<ServiceGroup, 'variations'> {
  readonly id: string;
  readonly experimentId: string;
  readonly variants: readonly string[];
  readonly active: boolean;
}

export interface ExperimentRecord extends Omit<ServiceExperiment, 'groups'> {
  readonly id: string;
  readonly variantGroups: readonly string[];
  readonly variants: readonly string[];
  readonly active: boolean;
}

type Table<Entry> = Readonly<Record<string, Entry>>;

/** All that a response says, by ids that are made of the names. */
export interface Tables {
  readonly experiments: Table<ExperimentRecord>;
  readonly variantGroups: Table<VariantGroup>;
  readonly variants: Table<Variant>;
}

/** What the service knows of a shopper. When it fails, there are no experiments. */
export const requestExperiments = async (
  { FORKLINE_API_BASE, FORKLINE_API_GET_EXPERIMENTS }: OverlayConfig,
  userId: string,
  experimentIds: readonly string[] = [],
): Promise<Tables> => {
  const query = experimentIds.map((id) => `experiment=${encodeURIComponent(id)}`).join('&');
  const url = `${FORKLINE_API_BASE}${FORKLINE_API_GET_EXPERIMENTS}${encodeURIComponent(userId)}`;
  try {
    const response = await fetch(query ? `${url}?${query}` : url);
    return tablesOf(await response.json());
  } catch (reason) {
    console.error('fetch for `requestExperiments` failed!', reason);
    return tablesOf();
  }
};

const tablesOf = (response?: { experiments?: readonly ServiceExperiment[] } | null): Tables => {
  const found = (response?.experiments ?? []).map(({ groups, ...experiment }) => {
    const held = groups.map((group) => groupOf(experiment.name, group));
    const variants = held.flatMap((group) => group.variants);
    return {
      experiment: { ...experiment, id: experiment.name, variantGroups: idsOf(held), ...summary(variants) },
      groups: held.map((group) => ({ ...group, ...summary(group.variants) })),
      variants,
    };
  });
  return {
    experiments: byId(found.map(({ experiment }) => experiment)),
    variantGroups: byId(found.flatMap(({ groups }) => groups)),
    variants: byId(found.flatMap(({ variants }) => variants)),
  };
};

const groupOf = (experimentId: string, { variations, ...group }: ServiceGroup) => {
  const id = `${experimentId}:${group.name}`;
  const variants = variations.map((variation) => ({
    ...variation,
    experimentId,
    groupId: id,
    id: `${id}:${variation.name}`,
    active: variation.links.length === 0,
  }));
  return { ...group, experimentId, id, variants };
};

const summary = (variants: readonly Variant[]) => ({
  variants: idsOf(variants),
  active: variants.some(({ active }) => active),
});

const idsOf = (records: readonly { id: string }[]) => records.map(({ id }) => id);

const byId = <Entry extends { id: string }>(records: readonly Entry[]): Table<Entry> =>
  Object.fromEntries(records.map((record) => [record.id, record]));

/** Follows a link of the service, and reads the experiments again whatever it responds. */
const follow = async (config: OverlayConfig, userId: string, path: string, method: string): Promise<Tables> => {
  // Without the slash, the path would name another host.
  if (path.startsWith('/')) await fetch(`${config.FORKLINE_API_BASE}${path}`, { method });
  return requestExperiments(config, userId);
};

export const activateVariant = (config: OverlayConfig, userId: string, path: string, method = 'PUT') =>
  follow(config, userId, path, method);

export const unassignExperiment = (config: OverlayConfig, userId: string, path: string, method = 'DELETE') =>
  follow(config, userId, path, method);

/** @public */
export const updateVariant = (
  config: OverlayConfig,
  userId: string,
  ...ids: [experiment: string, group: string, variant: string]
) =>
  follow(
    config,
    userId,
    config.FORKLINE_API_GET_EXPERIMENTS + [userId, ...ids].map(encodeURIComponent).join('/'),
    'PUT',
  );
