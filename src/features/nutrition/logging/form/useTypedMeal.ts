import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { MealType } from '../../../../api/nutrition/mealLogs';
import { useAuth } from '../../../../auth/AuthProvider';
import { draftOwner } from '../../../../auth/drafts';
import type { BarcodePrefill } from '../../../../navigation/tabRoutes';
import { useLatestCallback } from '../../../../ui/useLatestCallback';
import { draftSnapshot, draftToSend, type MealDraft } from './mealDraft';
import { EMPTY_FORM, formFromProduct, isComplete, type MealForm } from './mealForm';
import { type MealToSend, sendTypedMeal, unsentMeal } from './sendTypedMeal';

export type ScannedFrom = Pick<BarcodePrefill, 'basis' | 'servingSize'>;

type TypedMealOptions = {
  mealType: MealType;
  onMealType: (mealType: MealType) => void;
  /** Scanned just now. */
  product?: BarcodePrefill;
  onSent: () => void;
  onFailed: (isShown: boolean) => void;
};

type MealInForm = {
  /** Null until the member begins one. */
  form: MealForm | null;
  scannedFrom: ScannedFrom | null;
  isSaved: boolean;
  /** As it was sent last: what is typed next takes its place on the phone. */
  sentBefore: MealDraft | null;
  /** The server may not have it. */
  hasFailed: boolean;
  /** The snapshot of what the phone keeps of it. */
  stored: string | null;
};

const NOTHING: MealInForm = {
  form: null,
  scannedFrom: null,
  isSaved: false,
  sentBefore: null,
  hasFailed: false,
  stored: null,
};

/** The meal that the member types: its fields, the way to the server, and what failed on it. */
export const useTypedMeal = ({ mealType, onMealType, product, onSent, onFailed }: TypedMealOptions) => {
  const cache = useQueryClient();
  const userId = useAuth().user?.id;
  const [meal, setMeal] = useState(NOTHING);
  const [taken, setTaken] = useState<BarcodePrefill>();
  /** Since they last sent a meal, the member has turned to another food: a late failure must not take the page from them. */
  const hasMovedOn = useRef(false);
  const { form, sentBefore } = meal;
  const update = (changes: Partial<MealInForm>) => setMeal((current) => ({ ...current, ...changes }));

  if (product && product !== taken) {
    setTaken(product);
    update({ form: formFromProduct(product), scannedFrom: product, sentBefore: null, hasFailed: false });
  }

  const { mutate, isPending } = useMutation({
    mutationFn: (toSend: MealToSend) =>
      sendTypedMeal(toSend, cache, (isStored) =>
        update({ stored: isStored ? draftSnapshot(toSend.draft) : null }),
      ),
    onSuccess: () => {
      setMeal(NOTHING);
      onSent();
    },
    onError: () => {
      if (!hasMovedOn.current) update({ hasFailed: true });
      onFailed(!hasMovedOn.current);
    },
  });

  const isFree = useLatestCallback(() => form === null && !hasMovedOn.current);
  useEffect(() => {
    // A scanned product is what the member is about; an unsent meal waits until the page opens without one.
    if (!userId || !isFree()) return;
    let isCurrent = true;
    void unsentMeal(draftOwner(userId)).then((draft) => {
      // Read late, it must not take the place of what the member has begun to type.
      if (!draft || !isCurrent || !isFree()) return;
      const { mealType: drafted, attemptedAt, key, corrects, ...texts } = draft;
      onMealType(drafted);
      const stored = draftSnapshot(draft);
      setMeal({ ...NOTHING, form: texts, sentBefore: draft, hasFailed: true, stored });
    });
    return () => {
      isCurrent = false;
    };
  }, [userId, isFree, onMealType]);

  const moveOn = useCallback(() => {
    hasMovedOn.current = true;
  }, []);

  const canSend = form !== null && isComplete(form);
  const send = () => {
    if (!canSend || isPending) return;
    const draft = draftToSend({ ...form, mealType }, sentBefore);
    hasMovedOn.current = false;
    update({ sentBefore: draft });
    mutate({ draft, isSaved: meal.isSaved, owner: userId ? draftOwner(userId) : null });
  };
  return {
    ...meal,
    /** To its day the meal belongs, also when it is corrected later. */
    attemptedAt: sentBefore?.attemptedAt ?? null,
    canSend,
    isSending: isPending,
    /** What is in the form was sent before, as a part of the meal that was chosen then. */
    mayBeLogged: sentBefore !== null,
    /** Whether the phone keeps what is on the screen. */
    isStored: form !== null && meal.stored === draftSnapshot({ ...form, mealType }),
    change: (texts: Partial<MealForm>) =>
      setMeal((current) => ({ ...current, form: { ...(current.form ?? EMPTY_FORM), ...texts } })),
    setIsSaved: (isSaved: boolean) => update({ isSaved }),
    moveOn,
    cancel: () => setMeal(NOTHING),
    send,
    edit: () => update({ hasFailed: false }),
  };
};

export type TypedMealState = ReturnType<typeof useTypedMeal>;
