const MASK = '***';

const secretField = /password|^(x?auth|access|refresh|recovery)?token$|^authorization$|^xversion$/;

const isSecret = (field: string, sent: boolean) => {
  const name = field.toLowerCase().replace(/[-_]/g, '');
  // A sign-in code is a secret that the user sends; an answer's code only names an error. The file that a letter to
  // the support team brings is the log itself: it would grow by its own length with each letter.
  return secretField.test(name) || (sent && (name === 'code' || name === 'file'));
};

const looksLikeJson = (text: string) => /^\s*[{[]/.test(text);

/** A field in a piece of JSON. Its quotes may be escaped, also several times, and the piece may break off. */
const jsonField = /((\\*")([\w-]+)\2\s*:\s*\2)((?:.*?[^\\])??)(\2|\\*$)/gs;

const maskFields = (text: string): string =>
  text.replace(
    jsonField,
    (_, start, _quote, name, value, end) =>
      start + (isSecret(name, true) ? value && MASK : maskFields(value)) + end,
  );

function maskText(text: string) {
  if (looksLikeJson(text)) {
    try {
      return JSON.stringify(mask(JSON.parse(text), true));
    } catch {
      // Not JSON after all.
    }
  }
  return maskFields(text)
    .replace(/\bBearer [^\s"',\\]+/g, `Bearer ${MASK}`)
    .replace(/([\w-]+)=[^&\s"'\\]+/g, (pair, name) => (isSecret(name, false) ? `${name}=${MASK}` : pair));
}

function mask(value: unknown, sent: boolean, within: unknown[] = []): unknown {
  if (typeof value === 'string') return maskText(value);
  if (typeof value !== 'object' || value === null) return value;
  if (within.includes(value)) return '[circular]';
  const path = [...within, value];
  if (Array.isArray(value)) return value.map(item => mask(item, sent, path));
  if ('toJSON' in value && typeof value.toJSON === 'function') return mask(value.toJSON(), sent, path);

  const isRequest = 'method' in value && 'url' in value;
  const masked = Object.entries(value).map(([field, item]) => {
    if (item && isSecret(field, sent))
      return [field, field === 'Authorization' ? maskText(String(item)) : MASK];
    return [field, mask(item, sent || (isRequest && field === 'data'), path)];
  });
  return Object.fromEntries(masked);
}

/**
 * A copy to be logged or kept: passwords, tokens, access keys and sign-in codes are masked wherever they stand, also in
 * bodies kept as JSON text. Serves the log file, the recorded failed answers and the reports of uncaught errors.
 */
export const maskSecrets = <T>(value: T) => mask(value, false) as T;
