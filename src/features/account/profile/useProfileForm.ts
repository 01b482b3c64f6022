import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { editOnboardingProfile, type OnboardingProfile } from '../../../api/account/onboarding';
import { extractErrorMessage } from '../../../api/http/errors';
import { useAuth } from '../../../auth/AuthProvider';
import { translate } from '../../../i18n/translate';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { saveAnswers } from '../answers/saveAnswers';
import { useAnswersToEdit } from '../answers/useAnswersToEdit';
import { type BodyTexts, type BodyUnits, bodyTexts, NO_TEXTS, readBodyTexts } from './bodyAnswers';

type Gender = OnboardingProfile['gender'];

/** The texts as they were filled in and as they are now, in the units that the member had then. */
type BodyForm = { units: BodyUnits; filled: BodyTexts; texts: BodyTexts; gender: Gender | undefined };

/** Name and number belong to the account and can be changed at once, the rest once the answers are known. */
export const useProfileForm = (onSaved: () => void) => {
  const cache = useQueryClient();
  const { user, updateProfile } = useAuth();
  const units = useMeasureUnits();
  const { answers, ...reading } = useAnswersToEdit();
  const [fullName, setFullName] = useState(user?.fullName ?? '');
  const [phone, setPhone] = useState(user?.phone ?? '');
  const [body, setBody] = useState<BodyForm | null>(null);
  const [error, setError] = useState<string | null>(null);
  if (answers && !body) {
    const filled = bodyTexts(answers, units);
    setBody({ units, filled, texts: filled, gender: answers.gender });
  }
  const changeBody = (change: (form: BodyForm) => Partial<BodyForm>) =>
    setBody((form) => form && { ...form, ...change(form) });

  const { mutate: send, isPending } = useMutation({
    mutationFn: async (changes: Partial<OnboardingProfile> | null) => {
      await updateProfile({ fullName, phone });
      if (changes) await saveAnswers(cache, () => editOnboardingProfile(changes));
    },
    onSuccess: onSaved,
    onError: (failure) =>
      showNotice(
        translate('ui.more.editProfile.saveErrorTitle'),
        extractErrorMessage(failure, translate('ui.more.editProfile.saveErrorBody')),
      ),
  });

  const save = () => {
    if (isPending) return;
    if (!fullName.trim()) return setError(translate('ui.more.editProfile.errorFullName'));
    const read = body && readBodyTexts(body.texts, body.filled, body.units);
    if (read && 'error' in read) return setError(read.error);
    setError(null);
    send(read && { gender: body?.gender, ...read.answers });
  };

  return {
    reading,
    fullName,
    setFullName,
    phone,
    setPhone,
    isBodyKnown: body !== null,
    units: body?.units ?? units,
    texts: body?.texts ?? NO_TEXTS,
    setText: (name: keyof BodyTexts, text: string) =>
      changeBody(({ texts }) => ({ texts: { ...texts, [name]: text } })),
    gender: body?.gender,
    setGender: (gender: Gender) => changeBody(() => ({ gender })),
    error,
    isSaving: isPending,
    save,
  };
};
