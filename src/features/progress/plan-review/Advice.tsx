import { useState } from 'react';
import { View } from 'react-native';
import type { Recommendation } from '../../../api/training/recommendations';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { Card } from '../../../ui/cards/Card';
import { Icon, type IconName } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { type ColorRoles, useTheme } from '../../../ui/theme/theme';
import { CoachNotice } from '../../coaching/coached-plan/CoachNotice';
import { useAdviceStyles } from './adviceStyles';
import { OtherPrograms } from './OtherPrograms';
import { adviceOf } from './reviewFacts';
import { useDecide } from './useDecide';

type StatusLook = { label: TextKey; color: keyof ColorRoles; icon: IconName };

/** Servers may know a status that this app doesn't: it then stands as it is. */
const LOOKS: Record<string, StatusLook> = {
  active: { label: 'ui.progress.whyThisChanged.statusActive', color: 'aiText', icon: 'sparkles' },
  accepted: { label: 'ui.progress.whyThisChanged.statusAccepted', color: 'successText', icon: 'check' },
  modified: { label: 'ui.progress.whyThisChanged.statusModified', color: 'accentText', icon: 'target' },
  declined: { label: 'ui.progress.whyThisChanged.statusDeclined', color: 'textSecondary', icon: 'minus' },
  no_change: { label: 'ui.progress.whyThisChanged.statusNoChange', color: 'successText', icon: 'check' },
  superseded: {
    label: 'ui.progress.whyThisChanged.statusSuperseded',
    color: 'textMuted',
    icon: 'refresh-cw',
  },
};

type AdviceProps = {
  recommendation: Recommendation;
  /** Then it isn't the member's to answer. */
  isCoached: boolean;
  onDecided: (recommendation: Recommendation) => void;
  onBlocked: () => void;
};

/** What the server advises and why, with the member's answers as long as it waits for one. */
export function Advice({ recommendation, isCoached, ...outcomes }: AdviceProps) {
  const { colors } = useTheme();
  const styles = useAdviceStyles();
  const translate = useTranslate();
  const { status, rationale } = recommendation;
  const isActive = status === 'active';
  const look = LOOKS[status];
  const color = colors[look?.color ?? 'textMuted'];
  return (
    <>
      <Card style={styles.card}>
        {/* What the coach has to answer doesn't wait for the member. */}
        {!(isActive && isCoached) && (
          <View style={styles.status}>
            <Icon name={look?.icon ?? 'sparkles'} size={18} color={color} />
            <Text style={[styles.statusText, { color }]}>{look ? translate(look.label) : status}</Text>
          </View>
        )}
        <Heading size="h2">{adviceOf(recommendation)}</Heading>
        <Text style={styles.text}>{rationale}</Text>
      </Card>
      {isActive &&
        (isCoached ? (
          <Card>
            <CoachNotice text={translate('coachPlan.reviewsForYou')} />
          </Card>
        ) : (
          <Answers recommendation={recommendation} {...outcomes} />
        ))}
    </>
  );
}

function Answers({ recommendation: { id, kind }, ...outcomes }: Omit<AdviceProps, 'isCoached'>) {
  const styles = useAdviceStyles();
  const translate = useTranslate();
  const [isChoosing, setIsChoosing] = useState(false);
  const { decide, isDeciding } = useDecide(outcomes);
  if (isChoosing) {
    return (
      <OtherPrograms
        isDeciding={isDeciding}
        onChoose={(replacementProgramId) =>
          decide({ id, decision: { action: 'modify', replacementProgramId } })
        }
        onCancel={() => setIsChoosing(false)}
      />
    );
  }
  return (
    <EarlyTapGuard style={styles.buttons}>
      <Button
        label={translate(
          kind === 'no_change'
            ? 'ui.progress.whyThisChanged.continueCurrentPlan'
            : 'ui.progress.whyThisChanged.acceptAndSwitch',
        )}
        loading={isDeciding}
        onPress={() => decide({ id, decision: { action: 'accept' } })}
      />
      <Button
        variant="secondary"
        label={translate('progress.whyChanged.chooseAnother')}
        disabled={isDeciding}
        onPress={() => setIsChoosing(true)}
      />
      <Button
        variant="secondary"
        label={translate('progress.whyChanged.decline')}
        loading={isDeciding}
        onPress={() => decide({ id, decision: { action: 'decline' } })}
      />
    </EarlyTapGuard>
  );
}
