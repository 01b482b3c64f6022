import { useMutation, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { ProfileChanges } from '../../../api/account/account';
import { editOnboardingProfile, type OnboardingProfile } from '../../../api/account/onboarding';
import { useAuth } from '../../../auth/AuthProvider';
import { translate } from '../../../i18n/translate';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { saveAnswers } from '../answers/saveAnswers';
import { type AnswersToEdit, useAnswersToEdit } from '../answers/useAnswersToEdit';
import { type BodyTexts, type BodyUnits, bodyTexts, NO_TEXTS, readBodyTexts } from './bodyAnswers';

type Gender = OnboardingProfile['gender'];

type Changes = { account: ProfileChanges; answers: AnswersToEdit };

const isEmpty = (changes: object) => Object.keys(changes).length === 0;

/**
 * Name and number belong to the account and can be changed at once, the rest once the answers are known. Only what is typed
 * or chosen here is kept and sent: the rest may change on another phone meanwhile.
 */
export const useProfileForm = (onSaved: () => void) => {
  const cache = useQueryClient();
  const { user, updateProfile } = useAuth();
  const present: BodyUnits = useMeasureUnits();
  // In other units, what stands in the fields would mean another height and weight.
  const [units] = useState(present);
  const { answers, ...reading } = useAnswersToEdit();
  const [typed, setTyped] = useState<{ fullName?: string; phone?: string }>({});
  const [typedBody, setTypedBody] = useState<Partial<BodyTexts>>({});
  const [gender, setGender] = useState<Gender>();
  const [error, setError] = useState<string | null>(null);
  const { fullName = '', phone = '' } = { ...user, ...typed };
  const filled = answers ? bodyTexts(answers, units) : NO_TEXTS;
  const texts = { ...filled, ...typedBody };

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
    const read = readBodyTexts(texts, filled, units);
    if ('error' in read) return setError(read.error);
    setError(null);
    // An empty text would leave the number as it is.
    const account = typed.phone?.trim() === '' ? { ...typed, phone: null } : typed;
    send({ account, answers: { ...(gender && { gender }), ...read.answers } });
  };

  return {
    reading,
    fullName,
    setFullName: (text: string) => setTyped((before) => ({ ...before, fullName: text })),
    phone,
    setPhone: (text: string) => setTyped((before) => ({ ...before, phone: text })),
    isBodyKnown: answers !== undefined,
    units,
    texts,
    setText: (name: keyof BodyTexts, text: string) => setTypedBody((before) => ({ ...before, [name]: text })),
    gender: gender ?? answers?.gender,
    setGender,
    error,
    isChanged: !isEmpty({ ...typed, ...typedBody }) || gender !== undefined,
    isSaving: isPending,
    save,
  };
};
