const KINDS = { Uint16Array, Uint32Array, Float32Array, Float64Array };
type Numbers = InstanceType<(typeof KINDS)[keyof typeof KINDS]>;

/** Many short lists in one piece: each by itself, they would take ten times the room. */
export type Lists = { starts: Uint32Array; numbers: Numbers };

export const toLists = (
  lists: readonly (readonly number[])[],
  Kind: new (length: number) => Numbers,
): Lists => {
  const starts = new Uint32Array(lists.length + 1);
  for (const [at, { length }] of lists.entries()) starts[at + 1] = starts[at]! + length;
  const numbers = new Kind(starts.at(-1)!);
  for (const [at, list] of lists.entries()) numbers.set(list, starts[at]);
  return { starts, numbers };
};

export const listAt = ({ starts, numbers }: Lists, at: number) =>
  numbers.subarray(starts[at], starts[at + 1]);

/** The widest number takes so many bytes, and may only begin at a multiple of them. */
const WIDEST = 8;

type Kept = { kind: keyof typeof KINDS; at: number; length: number } | { kind: 'Map' | 'Set'; content: [] };
const isKept = (value: object): value is Kept => 'kind' in value;

/** The numbers as they are, so that nothing of them is copied when they are read; then all else, and where that begins. */
export const toBytes = (value: object) => {
  const lists: Uint8Array[] = [];
  let end = 0;
  const rest = JSON.stringify(value, (_, each) => {
    if (each instanceof Map || each instanceof Set)
      return { kind: each.constructor.name, content: [...each] };
    if (!ArrayBuffer.isView(each)) return each;
    const list = new Uint8Array(Math.ceil(each.byteLength / WIDEST) * WIDEST);
    list.set(new Uint8Array(each.buffer, each.byteOffset, each.byteLength));
    lists.push(list);
    end += list.length;
    return { kind: each.constructor.name, at: end - list.length, length: (each as Uint16Array).length };
  });
  return Buffer.concat([...lists, Buffer.from(rest), Buffer.from(Float64Array.of(end).buffer)]);
};

/** Not while JSON is parsed, which would ask for each of a hundred thousand words. */
const revive = (value: unknown, bytes: Buffer): unknown => {
  if (!value || typeof value !== 'object' || Array.isArray(value)) return value;
  if (!isKept(value)) {
    return Object.fromEntries(Object.entries(value).map(([name, each]) => [name, revive(each, bytes)]));
  }
  if ('content' in value) return value.kind === 'Map' ? new Map(value.content) : new Set(value.content);
  return new KINDS[value.kind](bytes.buffer as ArrayBuffer, bytes.byteOffset + value.at, value.length);
};

export const fromBytes = (bytes: Buffer) => {
  const end = bytes.length - WIDEST;
  return revive(JSON.parse(bytes.toString('utf8', bytes.readDoubleLE(end), end)), bytes);
};
