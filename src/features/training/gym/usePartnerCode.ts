import { useMutation, useQueryClient } from '@tanstack/react-query';
import { extractErrorCode } from '../../../api/http/errors';
import { GYM_KEY } from '../../../api/training/gym';
import {
  linkPartnerCode,
  PARTNER_KEY,
  type PartnerLink,
  removePartnerCode,
} from '../../../api/training/partner';
import { translate } from '../../../i18n/translate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { showFailure } from '../../../ui/dialogs/showFailure';

export type Refusal = NonNullable<NonNullable<MoreRoutes['PartnerCodeProblems']>['reason']>;

const REFUSALS = new Map<string | undefined, Refusal>([
  ['partner_code_not_found', 'not_found'],
  ['partner_code_expired', 'expired'],
  ['partner_code_already_linked', 'already_linked'],
]);

const tellFailure = (title: string, failure: unknown) =>
  showFailure(failure, title, translate('ui.more.partnerCode.connectionErrorBody'));

const useGymChanged = () => {
  const cache = useQueryClient();
  return (partner?: PartnerLink | null) => {
    // At once: an empty field after the code was linked looks as if it had been refused.
    if (partner !== undefined) cache.setQueryData(PARTNER_KEY, partner);
    void cache.invalidateQueries({ queryKey: PARTNER_KEY });
    // Another gym has other hours and other machines, or there is none any more: the former one is forgotten.
    void cache.resetQueries({ queryKey: GYM_KEY });
  };
};

export const useLinkCode = (onLinked: () => void, onRefused: (reason: Refusal, code: string) => void) => {
  const gymChanged = useGymChanged();
  return useMutation({
    mutationFn: ({ code, replacing }: { code: string; replacing: boolean }) =>
      linkPartnerCode(code, replacing),
    onSuccess: (partner) => {
      gymChanged(partner);
      onLinked();
    },
    onError: (failure, { code }) => {
      // Only the answer may have been lost, or another phone has linked a code.
      gymChanged();
      const reason = REFUSALS.get(extractErrorCode(failure));
      if (reason) onRefused(reason, code.trim().toUpperCase());
      else tellFailure(translate('ui.more.partnerCode.linkErrorTitle'), failure);
    },
  });
};

export const useRemoveCode = () => {
  const gymChanged = useGymChanged();
  return useMutation({
    mutationFn: removePartnerCode,
    onSuccess: () => gymChanged(null),
    onError: (failure) => {
      gymChanged();
      tellFailure(translate('ui.more.partnerCode.removeErrorTitle'), failure);
    },
  });
};
