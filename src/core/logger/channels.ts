import { logChannels } from '../settings';

/**
 * Named output channels, all silent until a pattern enables them: names separated by commas, in which "*" stands for any
 * run of characters and a backslash makes the character behind it a plain one.
 */
let patterns = '';
let matchers: RegExp[] = [];

export const enabledChannels = () => patterns;

export const enableChannels = (wanted: string): void => {
  patterns = wanted;
  matchers = wanted
    .split(/[\s,]+/)
    .filter(Boolean)
    .map((pattern) => new RegExp(`^${pattern.replace(/\\(.)|(\*)|(\W)/g, toRegExp)}$`));
};

const toRegExp = (_: string, escaped?: string, wildcard?: string, other?: string) =>
  wildcard ? '.*' : `\\${escaped ?? other}`;

export const isChannelEnabled = (channel: string) => matchers.some((matcher) => matcher.test(channel));

/** Never through `console.error`: the app leads that one back into its log. */
export const printOn = (channel: string, values: unknown[]): void => console.log(channel, ...values);

enableChannels(logChannels);
