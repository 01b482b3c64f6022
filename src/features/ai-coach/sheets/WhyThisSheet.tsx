import { useNavigation } from '@react-navigation/native';
import type { AiCoachMessage } from '../../../api/ai-coach/aiCoach';
import { useTranslate } from '../../../i18n/useTranslate';
import { openTab } from '../../../navigation/openInTab';
import { ReasoningSheet } from '../../../ui/dialogs/ReasoningSheet';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';

type WhyThisSheetProps = { message: AiCoachMessage | null; onClose: () => void };

export function WhyThisSheet({ message, onClose }: WhyThisSheetProps) {
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  const { sources = [], createdAt } = useLastNonNull(message) ?? {};
  const usesMeals = sources.some(({ kind }) => kind === 'protein_today');
  return (
    <ReasoningSheet
      visible={message !== null}
      onClose={onClose}
      closeIcon
      intro={translate('ui.recover.aiCoach.whyIntro')}
      heading={translate('ui.recover.aiCoach.whyHeading')}
      rationale={translate('ui.recover.aiCoach.whyRationale')}
      rows={sources}
      generatedAt={createdAt}
      caveat={translate('ui.recover.aiCoach.whyCaveat')}
      action={
        usesMeals
          ? {
              label: translate('ui.recover.aiCoach.reviewFoodLogs'),
              onPress: () => dispatch(openTab('Fuel')),
            }
          : undefined
      }
      footnote={translate('ui.recover.aiCoach.whyFootnote')}
    />
  );
}
