import { useMutation } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { type CoachReport, reportCoach } from '../../../api/coaching/messages';
import { useTranslate } from '../../../i18n/useTranslate';
import { firstName } from '../../../lib/firstName';
import { showDialog } from '../../../platform/dialogs';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';
import { useBlock } from '../page/useBlock';

type Target = Pick<CoachReport, 'messageId'>;

/** What a member can do about somebody they don't want to hear from. */
export const useReportAndBlock = (professionalId: string, fullName: string) => {
  const translate = useTranslate();
  const name = firstName(fullName);
  /** Null while nothing is being reported. */
  const [target, setTarget] = useState<Target | null>(null);
  const subject = useLastNonNull(target);

  const report = useMutation({
    mutationFn: ({ content }: { about: Target | null; content: CoachReport }) =>
      reportCoach(professionalId, content),
    onSuccess: (_, { about }) => {
      // Another one may be written by now.
      setTarget((open) => (open === about ? null : open));
      showNotice(
        translate('ui.coaching.messageThread.reportSentTitle'),
        translate('ui.coaching.messageThread.reportSentBody'),
      );
    },
    onError: (failure) =>
      showFailure(
        failure,
        translate('ui.coaching.messageThread.reportNotSent'),
        translate('ui.coaching.messageThread.tryAgain'),
      ),
  });
  const block = useBlock(professionalId);

  const confirmBlock = () =>
    confirmAction(
      translate('ui.coaching.messageThread.blockConfirmTitle', { name }),
      translate('ui.coaching.messageThread.blockConfirmBody', { name }),
      translate('ui.coaching.messageThread.block'),
      () => block.mutate(true),
      true,
      translate('ui.coaching.messageThread.cancel'),
    );
  // The same one each time: every message of the thread has it.
  const offerReport = useCallback(
    (messageId: string) =>
      showDialog(translate('ui.coaching.messageThread.reportMessageTitle'), undefined, [
        { label: translate('ui.coaching.messageThread.cancel'), style: 'cancel' },
        {
          label: translate('ui.coaching.messageThread.report'),
          style: 'default',
          onPress: () => setTarget({ messageId }),
        },
      ]),
    [translate],
  );

  return {
    unblock: () => block.mutate(false),
    openMenu: (isBlocked: boolean) =>
      showDialog(fullName, undefined, [
        {
          label: translate('ui.coaching.messageThread.reportName', { name }),
          style: 'default',
          onPress: () => setTarget({}),
        },
        isBlocked
          ? {
              label: translate('ui.coaching.messageThread.unblock'),
              style: 'default',
              onPress: () => block.mutate(false),
            }
          : {
              label: translate('ui.coaching.messageThread.block'),
              style: 'destructive',
              onPress: confirmBlock,
            },
        { label: translate('ui.coaching.messageThread.cancel'), style: 'cancel' },
      ]),
    offerReport,
    sheet: {
      visible: target !== null,
      subject: subject?.messageId ? translate('ui.coaching.messageThread.thisMessage') : name,
      submitting: report.isPending && report.variables.about === target,
      onClose: () => setTarget(null),
      onSubmit: (reason: CoachReport['reason'], details: string) =>
        report.mutate({ about: target, content: { reason, ...(details && { details }), ...target } }),
    },
  };
};
