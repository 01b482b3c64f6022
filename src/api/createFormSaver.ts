import { extractErrorStatus, isRefusal, sendOrFindResult } from './http/errors';

/** What a form was to change, another phone has deleted. Saved once more, it becomes a new record. */
export class DeletedElsewhere extends Error {
  override name = 'DeletedElsewhere';
  /** Whether the form holds nothing that the member has changed. */
  isUnchanged: boolean;

  constructor(isUnchanged: boolean) {
    super('Deleted on another phone');
    this.isUnchanged = isUnchanged;
  }
}

type Requests<Saved, Input> = {
  create: (input: Input) => Promise<Saved>;
  update: (id: string, input: Input) => Promise<Saved>;
  list: () => Promise<Saved[]>;
  /** Whether a record is what this input has made. */
  isSame: (saved: Saved, input: Input) => boolean;
  /** What a form holds that begins with this record. */
  inputOf: (saved: Saved) => Input;
  /** Fields that mean something only together, such as hours and minutes. */
  together?: readonly (keyof Input)[];
  /** Adds to `input` what the record has `now` and the form never held, so that it was put there from elsewhere. */
  withAdditions?: (input: Input, held: readonly Input[], now: Input) => Input;
};

/**
 * Saves what one form holds, as often as the member asks: a new record is made once, and changed from then on, also when
 * the answer to its making was lost. None of those that the member had `before` is taken for it, however alike. `first` is
 * what the form began with, of a record that exists.
 */
export const createFormSaver = <Saved extends { id: string }, Input extends object>(
  { create, update, list, isSame, inputOf, together = [], withAdditions }: Requests<Saved, Input>,
  first?: { id: string; input: Input },
  before: readonly Saved[] = [],
) => {
  let id = first?.id;
  let unanswered: { input: Input } | null = null;
  /** What the form held when it was last saved, and what it has sent since: any of it may be saved, with only the answer lost. */
  let former = first?.input;
  let sentSince: Input[] = [];

  /** The whole record is sent: what nobody has touched here must be as another phone has left it meanwhile. */
  const asOfNow = async (changed: string, input: Input): Promise<Input> => {
    const saved = (await list()).find((each) => each.id === changed);
    if (!saved) return input;
    sentSince.push(input);
    const touched = (Object.keys(Object.assign({}, former, ...sentSince)) as (keyof Input)[])
      .filter((field) =>
        sentSince.some((sent) => JSON.stringify(sent[field]) !== JSON.stringify(former?.[field])),
      )
      .flatMap((field) => (together.includes(field) ? together : [field]));
    const now = inputOf(saved);
    const own = former && withAdditions ? withAdditions(input, [former, ...sentSince], now) : input;
    return Object.assign(now, ...touched.map((field) => ({ [field]: own[field] })));
  };

  /** Where only the answer got lost, the list shows the change. */
  const change = async (changed: string, input: Input) => {
    const sent = await asOfNow(changed, input);
    const saved = await sendOrFindResult(
      () => update(changed, sent),
      async () => (await list()).find((each) => each.id === changed && isSame(each, sent)),
    );
    former = input;
    sentSince = [];
    return saved;
  };

  return async (input: Input): Promise<Saved> => {
    if (!id && unanswered) {
      const sent = unanswered.input;
      const had = before.map((saved) => saved.id);
      id = (await list()).find((saved) => !had.includes(saved.id) && isSame(saved, sent))?.id;
      former = sent;
    }
    if (id) {
      try {
        return await change(id, input);
      } catch (error) {
        if (extractErrorStatus(error) !== 404) throw error;
        id = undefined;
        throw new DeletedElsewhere(JSON.stringify(input) === JSON.stringify(first?.input));
      }
    }

    unanswered = { input };
    try {
      const created = await create(input);
      id = created.id;
      former = input;
      return created;
    } catch (error) {
      if (isRefusal(error)) unanswered = null;
      throw error;
    }
  };
};
