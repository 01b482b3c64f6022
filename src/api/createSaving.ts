import { extractErrorStatus, isRefusal, orFind } from './http/errors';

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
};

/**
 * Saves what one form holds, as often as the member asks: a new record is made once, and changed from then on, also when
 * the answer to its making was lost. None of those that the member had `before` is taken for it, however alike. `first` is
 * what the form began with, of a record that exists.
 */
export const createSaving = <Saved extends { id: string }, Input>(
  { create, update, list, isSame }: Requests<Saved, Input>,
  first?: { id: string; input: Input },
  before: readonly Saved[] = [],
) => {
  let id = first?.id;
  let unanswered: { input: Input } | null = null;

  /** Where only the answer got lost, the list shows the change. */
  const change = (changed: string, input: Input) =>
    orFind(
      () => update(changed, input),
      async () => (await list()).find((each) => each.id === changed && isSame(each, input)),
    );

  return async (input: Input): Promise<Saved> => {
    if (!id && unanswered) {
      const sent = unanswered.input;
      const had = before.map((saved) => saved.id);
      id = (await list()).find((saved) => !had.includes(saved.id) && isSame(saved, sent))?.id;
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
      return created;
    } catch (error) {
      if (isRefusal(error)) unanswered = null;
      throw error;
    }
  };
};
