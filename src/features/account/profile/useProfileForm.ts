import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { ProfileChanges } from '../../../api/account/account';
import { editOnboardingProfile, type OnboardingProfile } from '../../../api/account/onboarding';
import { useAuth } from '../../../auth/AuthProvider';
import { translate } from '../../../i18n/translate';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { saveAnswers } from '../answers/saveAnswers';
import { useAnswersToEdit } from '../answers/useAnswersToEdit';
import { type BodyTexts, type BodyUnits, bodyTexts, NO_TEXTS, readBodyTexts } from './bodyAnswers';

type Gender = OnboardingProfile['gender'];

/** The texts as they were filled in and as they are now, in the units that the member had then. */
type BodyForm = { units: BodyUnits; filled: BodyTexts; texts: BodyTexts; gender?: Gender };

/** Only what was changed here is sent: the rest may have been changed on another phone. */
type Changes = { account: ProfileChanges; answers: Partial<OnboardingProfile> };

const isEmpty = (changes: object) => Object.keys(changes).length === 0;

/** Name and number belong to the account and can be changed at once, the rest once the answers are known. */
export const useProfileForm = (onSaved: () => void) => {
  const cache = useQueryClient();
  const { user, updateProfile } = useAuth();
  const units = useMeasureUnits();
  const { answers, ...reading } = useAnswersToEdit();
  const [typed, setTyped] = useState<Pick<ProfileChanges, 'fullName' | 'phone'>>({});
  const { fullName = '', phone = '' } = { ...user, ...typed };
  const [body, setBody] = useState<BodyForm | null>(null);
  const [error, setError] = useState<string | null>(null);
  if (answers && !body) {
    const filled = bodyTexts(answers, units);
    setBody({ units, filled, texts: filled });
  }
  const changeBody = (change: (form: BodyForm) => Partial<BodyForm>) =>
    setBody((form) => form && { ...form, ...change(form) });

  const { mutate: send, isPending } = useMutation({
    mutationFn: async (changes: Changes) => {
      if (!isEmpty(changes.account)) await updateProfile(changes.account);
      if (!isEmpty(changes.answers)) await saveAnswers(cache, () => editOnboardingProfile(changes.answers));
    },
    onSuccess: onSaved,
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.more.editProfile.saveErrorTitle'),
        translate('ui.more.editProfile.saveErrorBody'),
      ),
  });

  const save = () => {
    if (isPending) return;
    if (!fullName.trim()) return setError(translate('ui.more.editProfile.errorFullName'));
    const read = body && readBodyTexts(body.texts, body.filled, body.units);
    if (read && 'error' in read) return setError(read.error);
    setError(null);
    send({ account: typed, answers: { ...(body?.gender && { gender: body.gender }), ...read?.answers } });
  };

  return {
    reading,
    fullName,
    setFullName: (text: string) => setTyped((before) => ({ ...before, fullName: text })),
    phone,
    setPhone: (text: string) => setTyped((before) => ({ ...before, phone: text })),
    isBodyKnown: body !== null,
    units: body?.units ?? units,
    texts: body?.texts ?? NO_TEXTS,
    setText: (name: keyof BodyTexts, text: string) =>
      changeBody(({ texts }) => ({ texts: { ...texts, [name]: text } })),
    gender: body?.gender ?? answers?.gender,
    setGender: (gender: Gender) => changeBody(() => ({ gender })),
    error,
    isSaving: isPending,
    save,
  };
};
