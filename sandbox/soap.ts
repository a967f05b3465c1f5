import { XMLBuilder, XMLParser } from 'fast-xml-parser';
import { isRecord, type Json, type JsonRecord } from './json';

const form = { ignoreAttributes: false, attributeNamePrefix: '@', textNodeName: '$' };

const parser = new XMLParser({
  ...form,
  parseTagValue: false,
  htmlEntities: true,
  transformTagName: (name) => name.replace(/^.*:/, ''),
  transformAttributeName: (name) => name.replace(':', '.'),
});

const builder = new XMLBuilder({ ...form, suppressBooleanAttributes: false });

/** Header and body of an envelope, tag names without their prefixes. Fails on a text that is cut off. */
export const readEnvelope = (text: string): { header: Json; call: string; body: JsonRecord } => {
  const { Envelope: envelope } = parser.parse(text, true) as { Envelope?: JsonRecord };
  const content = envelope?.Body;
  const [call, body] = isRecord(content) ? (Object.entries(content).find(([name]) => !name.startsWith('@')) ?? []) : [];
  if (!call) throw new Error('No request in the envelope');
  return { header: envelope?.Header, call, body: isRecord(body) ? body : {} };
};

export const writeEnvelope = (body: Json): string =>
  builder.build({
    'soap:Envelope': { '@xmlns:soap': 'http://schemas.xmlsoap.org/soap/envelope/', 'soap:Body': body },
  });
