// The saved record is the JSON text of an object with one member for each saved slice, itself the JSON text of that
// slice: a damaged slice loses only itself.

export type Slice = Record<string, unknown>;
export type Slices = Record<string, Slice>;

function parseObject(text: unknown): Slice | undefined {
  try {
    const value: unknown = JSON.parse(String(text));
    return typeof value === 'object' && value && !Array.isArray(value) ? (value as Slice) : undefined;
  } catch {
    return undefined;
  }
}

/** The slices of a record that can be read, and whether that is all it holds. */
export function readRecord(text: string) {
  const record = parseObject(text);
  const slices: Slices = {};
  let whole = record !== undefined;
  for (const [name, member] of Object.entries(record ?? {})) {
    const slice = parseObject(member);
    if (slice) slices[name] = slice;
    else whole = false;
  }
  return {slices, whole};
}

/** A field as it stands in the record: inside a text inside a text, so its quotes are escaped once more. */
function fieldText(field: string, value: unknown) {
  const json = JSON.stringify(value);
  return json === undefined ? '' : JSON.stringify(`${JSON.stringify(field)}:${json}`).slice(1, -1);
}

/**
 * Turns one slice into its member. A slice may hold megabytes of which an action changes a few bytes, so the text of a
 * field is made only when the field was replaced; without any change the result is the very same text.
 */
function sliceWriter() {
  let fields = new Map<string, {value: unknown; text: string}>();
  let member = '';
  return (slice: Slice) => {
    const next = new Map<string, {value: unknown; text: string}>();
    for (const [field, value] of Object.entries(slice)) {
      const held = fields.get(field);
      next.set(field, held && Object.is(held.value, value) ? held : {value, text: fieldText(field, value)});
    }
    const same = next.size === fields.size && [...next].every(([field, held]) => held === fields.get(field));
    if (!same || !member) {
      const texts = Array.from(next.values(), ({text}) => text).filter(Boolean);
      member = `"{${texts.join(',')}}"`;
    }
    fields = next;
    return member;
  };
}

/** A function that gives the record of the slices; the very same text while none of their fields was replaced. */
export function recordWriter() {
  const writers: Record<string, (slice: Slice) => string> = {};
  let members: string[] = [];
  let record = '{}';
  return (slices: Slices) => {
    const names = Object.keys(slices);
    const next = names.map(name => (writers[name] ??= sliceWriter())(slices[name]));
    if (next.some((member, at) => member !== members[at])) {
      record = `{${names.map((name, at) => `${JSON.stringify(name)}:${next[at]}`).join(',')}}`;
    }
    members = next;
    return record;
  };
}
