import * as v from 'valibot';
import { EARLIEST_OFFSET_MINUTES } from './clock';
import { type FieldErrors, HttpError, invalidFields } from './httpErrors';

/** For schemas that give no sentence of their own; the library's talk about types. */
const friendlySentence = ({ type, received, input, requirement }: v.BaseIssue<unknown>) => {
  if (received === 'undefined' || received === 'null') return 'This is missing.';
  if (type === 'picklist' || type === 'literal') return "This isn't one of the choices.";
  if (type === 'max_length' && typeof input === 'string') {
    return `Use at most ${Number(requirement).toLocaleString('en')} characters.`;
  }
  if (/^(min|max)_(value|length)$/.test(type)) return 'This is outside the allowed range.';
  return "This doesn't look right.";
};

export const parse = <Schema extends v.GenericSchema>(
  schema: Schema,
  input: unknown,
): v.InferOutput<Schema> => {
  const result = v.safeParse(schema, input, { message: friendlySentence, abortPipeEarly: true });
  if (result.success) return result.output;
  const fieldErrors: FieldErrors = {};
  for (const issue of result.issues) {
    const field = v.getDotPath(issue);
    if (field === null) throw new HttpError(422, 'validation_error', 'Please check what you entered.');
    fieldErrors[field] = [...(fieldErrors[field] ?? []), issue.message];
  }
  throw invalidFields(fieldErrors);
};

/** Without a longest length, one member's notes could hold up the server for all. */
export const text = (most: number, message?: string) => v.pipe(v.string(), v.maxLength(most, message));

/**
 * For `satisfies`: reads every field of what the app sends, also those that it may leave out. One that is forgotten would be
 * dropped, and the app told that it is saved. An object within has a `BodyOf` of its own.
 */
export type BodyOf<Sent> = {
  entries: { [Field in keyof Required<Sent>]: v.GenericSchema<unknown, Sent[Field] | null> };
};

/** Its length comes first: a sentence on each of 99,000 wrong items would hold up everybody. */
export const listOf = <Item extends v.GenericSchema>(item: Item, most: number) =>
  v.pipe(v.array(v.unknown()), v.maxLength(most), v.array(item));

/** One of all values that a type has: a list that lacks one of them doesn't compile, so that none is refused by mistake. */
export const oneOf =
  <Type extends string | null | undefined>() =>
  <const List extends readonly NonNullable<Type>[]>(
    list: List & ([NonNullable<Type>] extends [List[number]] ? unknown : never),
  ) =>
    v.picklist(list as List);

/** Any of the choices, each as often as it has a place. */
export const someOf = <const Choices extends readonly string[]>(choices: Choices) =>
  listOf(v.picklist(choices), choices.length);

export const numberFrom = (min: number, max: number, message?: string) =>
  v.pipe(v.number(message), v.minValue(min, message), v.maxValue(max, message));

export const integerFrom = (min: number, max: number, message?: string) =>
  v.pipe(v.number(message), v.integer(message), v.minValue(min, message), v.maxValue(max, message));

/** A whole number in a query, where everything comes as text. */
export const queryInteger = (min: number, max = Number.MAX_SAFE_INTEGER) =>
  v.pipe(v.string(), v.regex(/^-?\d{1,15}$/), v.transform(Number), v.minValue(min), v.maxValue(max));

/** Beyond these years, reckoning with days ends in dates that can't be written. */
const isRealTime = (text: string) => {
  const time = new Date(text);
  return time >= new Date('1900-01-01') && time < new Date('3000-01-01');
};
export const isRealDate = (text: string) =>
  isRealTime(text) && new Date(text).toISOString().slice(0, 10) === text;

/** Of a calendar, YYYY-MM-DD. */
export const calendarDate = v.pipe(text(10), v.check(isRealDate, "That date doesn't exist."));

/** A point in time, always kept in the same form, so that texts can be compared. */
export const moment = v.pipe(
  text(40),
  v.isoTimestamp(),
  // JavaScript takes the 31st of February for the 3rd of March.
  v.check((text) => isRealTime(text) && isRealDate(text.slice(0, 10)), "That time doesn't exist."),
  v.transform((written) => new Date(written).toISOString()),
);

/** UTC minus local time, as phones count it, from Kiribati to Baker Island. */
export const tzOffsetMinutes = queryInteger(EARLIEST_OFFSET_MINUTES, 12 * 60);

/** Every JPEG begins with the same three bytes, "/9j/" in Base64. */
const JPEG_DATA_URI = /^data:image\/jpeg;base64,\/9j\/[A-Za-z\d+/]*={0,2}$/;

const MAX_PHOTO_BYTES = 1_000_000;

export const jpegDataUri = v.pipe(
  v.string(),
  v.maxLength((MAX_PHOTO_BYTES * 4) / 3, 'This photo is too large.'),
  v.regex(JPEG_DATA_URI, "This photo can't be read."),
);
