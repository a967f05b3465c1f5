import { XMLBuilder, XMLParser } from 'fast-xml-parser';

/*
 * XML as records: attributes have an "@" before their names, the text beside them is "$". An element that holds nothing
 * but text is that text.
 */

const names = { ignoreAttributes: false, attributeNamePrefix: '@', textNodeName: '$' } as const;

// An attribute of the value "true" would otherwise lose it.
const builder = new XMLBuilder({ ...names, suppressBooleanAttributes: false });

/** Escapes texts and attributes. Members without a value are left out. */
export const toXml = (record: object): string => builder.build(record);

/**
 * Names lose their prefixes and values stay texts: "000123" is no number. Elements at the paths in `lists`, names joined
 * with dots, are lists even when they stand alone. What is no XML, or is cut off, gives nothing.
 */
export const fromXml = <Response>(text: string, lists: readonly string[] = []): Response | undefined => {
  const parser = new XMLParser({
    ...names,
    parseTagValue: false,
    htmlEntities: true,
    ignoreDeclaration: true,
    // The library's own option for this drops "@xmlns" too.
    transformTagName: (name) => name.replace(/^.*:/, ''),
    isArray: (_, path) => lists.includes(String(path)),
  });
  try {
    // Without the check, half of a text is read as a whole one.
    return parser.parse(text, true);
  } catch {
    return undefined;
  }
};
