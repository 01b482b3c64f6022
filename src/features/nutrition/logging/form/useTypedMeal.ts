import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { MealType } from '../../../../api/nutrition/mealLogs';
import { useAuth } from '../../../../auth/AuthProvider';
import { draftOwner } from '../../../../auth/drafts';
import { newId } from '../../../../lib/newId';
import type { BarcodePrefill } from '../../../../navigation/tabRoutes';
import { clock } from '../../../../platform/clock';
import { draftSnapshot, type MealDraft } from './mealDraft';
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

/** The meal that the member types: its fields, the way to the server, and what failed on it. */
export const useTypedMeal = ({ mealType, onMealType, product, onSent, onFailed }: TypedMealOptions) => {
  const cache = useQueryClient();
  const userId = useAuth().user?.id;
  const [form, setForm] = useState<MealForm | null>(null);
  const [taken, setTaken] = useState<BarcodePrefill>();
  const [scannedFrom, setScannedFrom] = useState<ScannedFrom | null>(null);
  const [isSaved, setIsSaved] = useState(false);
  /** The server may not have the meal. */
  const [hasFailed, setHasFailed] = useState(false);
  const [stored, setStored] = useState<string | null>(null);
  /** Since they last sent a meal, the member has turned to another food: a late failure must not take the page from them. */
  const hasMovedOn = useRef(false);
  /** The stored draft that the form goes back to: what is typed next takes its place. */
  const sentBefore = useRef<MealDraft>(undefined);

  if (product && product !== taken) {
    setTaken(product);
    setForm(formFromProduct(product));
    setScannedFrom(product);
    setHasFailed(false);
    sentBefore.current = undefined;
  }

  const clear = () => {
    setForm(null);
    setScannedFrom(null);
    setIsSaved(false);
    sentBefore.current = undefined;
  };

  const { mutate, isPending } = useMutation({
    mutationFn: (draft: MealToSend['draft']) => {
      hasMovedOn.current = false;
      const owner = userId ? draftOwner(userId) : null;
      sentBefore.current = draft;
      return sendTypedMeal({ draft, isSaved, owner }, cache, (isStored) =>
        setStored(isStored ? draftSnapshot(draft) : null),
      );
    },
    onSuccess: () => {
      setHasFailed(false);
      setStored(null);
      clear();
      onSent();
    },
    onError: () => {
      if (!hasMovedOn.current) setHasFailed(true);
      onFailed(!hasMovedOn.current);
    },
  });

  // A scanned product is what the member is about; an unsent meal waits until the page opens without one.
  const isTyping = useRef(false);
  isTyping.current = form !== null;
  const takeMealType = useRef(onMealType);
  useEffect(() => {
    if (!userId || isTyping.current) return;
    let isCurrent = true;
    void unsentMeal(draftOwner(userId)).then((draft) => {
      // Read late, it must not take the place of what the member has begun to type.
      if (!draft || !isCurrent || isTyping.current || hasMovedOn.current) return;
      const { mealType: meal, attemptedAt, key, ...texts } = draft;
      takeMealType.current(meal);
      setForm(texts);
      sentBefore.current = draft;
      setStored(draftSnapshot(draft));
      setHasFailed(true);
    });
    return () => {
      isCurrent = false;
    };
  }, [userId]);

  const moveOn = useCallback(() => {
    hasMovedOn.current = true;
  }, []);

  const canSend = form !== null && isComplete(form);
  const send = () => {
    if (!canSend || isPending) return;
    const meal = { ...form, mealType };
    const before = sentBefore.current;
    // The server may have it from an earlier attempt, however the member comes to send it again.
    const isSame = before?.key && draftSnapshot(before) === draftSnapshot(meal);
    const attemptedAt = before ? before.attemptedAt : clock.now().toISOString();
    mutate(isSame ? before : { ...meal, attemptedAt, key: newId() });
  };
  return {
    form,
    scannedFrom,
    isSaved,
    hasFailed,
    /** To its day the meal belongs, also when it is corrected later. */
    attemptedAt: sentBefore.current?.attemptedAt ?? null,
    canSend,
    isSending: isPending,
    /** What is in the form was sent before, as a part of the meal that was chosen then. */
    mayBeLogged: sentBefore.current !== undefined,
    /** Whether the phone keeps what is on the screen. */
    isStored: form !== null && stored === draftSnapshot({ ...form, mealType }),
    change: (texts: Partial<MealForm>) => setForm((current) => ({ ...(current ?? EMPTY_FORM), ...texts })),
    setIsSaved,
    moveOn,
    cancel: clear,
    send,
    edit: () => setHasFailed(false),
  };
};

export type TypedMealState = ReturnType<typeof useTypedMeal>;
