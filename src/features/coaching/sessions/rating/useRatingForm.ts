import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import {
  rateSession,
  type SessionRating,
  type SessionRatingTag,
  sessionRatingQuery,
} from '../../../../api/coaching/bookings';
import { toggled } from '../../../../lib/toggled';

const EMPTY: SessionRating = { stars: 0, tags: [] };

/** They come also when the member has left the page. */
type Outcomes = { onSaved: () => void; onFailed: (error: Error) => void };

/** What the member says of a session. A stored rating fills the form in, unless they have begun before it came. */
export const useRatingForm = (bookingId: string, { onSaved, onFailed }: Outcomes) => {
  const cache = useQueryClient();
  const query = sessionRatingQuery(bookingId);
  const { data: stored } = useQuery(query);
  const [typed, setTyped] = useState<SessionRating | null>(null);
  const rating = typed ?? stored ?? EMPTY;
  const comment = rating.comment ?? '';
  const saving = useMutation({
    mutationFn: () => {
      const words = comment.trim();
      return rateSession(bookingId, {
        stars: rating.stars,
        tags: rating.tags,
        ...(words && { comment: words }),
      });
    },
    onSuccess: async (saved) => {
      // An answer still on its way is older.
      await cache.cancelQueries({ queryKey: query.queryKey });
      cache.setQueryData(query.queryKey, saved);
      onSaved();
    },
    onError: (error) => {
      onFailed(error);
      // It may be there, with only the answer lost.
      void cache.invalidateQueries({ queryKey: query.queryKey });
    },
  });
  const change = (changes: Partial<SessionRating>) => setTyped({ ...rating, ...changes });
  return {
    ...rating,
    comment,
    isStored: Boolean(stored),
    isBegun: typed !== null,
    saving,
    chooseStars: (stars: number) => change({ stars }),
    toggleTag: (tag: SessionRatingTag) => change({ tags: toggled(rating.tags, tag) }),
    write: (text: string) => change({ comment: text }),
  };
};
