type PersonalName = { first: string; last: string; suffix: string };

const TITLE = /^(mr|mrs|ms|miss|mx|dr|prof|rev|sir|dame|capt)\.?$/i;
const SUFFIX = /^(jr|sr|ii|iii|iv|v|esq|md|phd|dds|cpa)\.?$/i;
const PARTICLE = /^(van|von|der|den|de|del|della|di|da|dos|du|la|le|ter|ten|bin|ibn|al|st\.?|saint|mac)$/i;

/** Reads "First Last Jr." and "Last, First" alike. Titles go; particles such as "van der" belong to the last name. */
export const parsePersonalName = (text: string): PersonalName => {
  const parts = text
    .split(',')
    .map((part) => part.trim().split(/\s+/).filter(Boolean))
    .filter((part) => part.length > 0);

  const suffixes: string[] = [];
  const names = parts
    .map((part) => {
      while (SUFFIX.test(part.at(-1) ?? '') && (part.length > 2 || parts.length > 1)) {
        suffixes.unshift(part.pop() ?? '');
      }
      while (part.length > 1 && TITLE.test(part[0] ?? '')) part.shift();
      return part;
    })
    .filter((part) => part.length > 0);
  const suffix = suffixes.join(' ');

  const [words = [], given] = names;
  if (given) return { first: given.join(' '), last: words.join(' '), suffix };
  if (words.length < 2) return { first: words.join(' '), last: '', suffix };

  const particle = words.findIndex((word, i) => i > 0 && i < words.length - 1 && PARTICLE.test(word));
  const lastNameStart = particle > 0 ? particle : words.length - 1;
  return { first: words.slice(0, lastNameStart).join(' '), last: words.slice(lastNameStart).join(' '), suffix };
};
