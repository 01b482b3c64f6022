import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Readiness } from '../../../api/health/recovery';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Eyebrow } from '../../../ui/cards/Eyebrow';
import { ReasoningSheet } from '../../../ui/dialogs/ReasoningSheet';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { readinessFactorLabel } from '../../health/readinessFactors';

/** How rested the member is today, and what that rests on. Nothing without a score. */
export function RecoveryScoreCard({ readiness }: { readiness: Readiness }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [whyVisible, setWhyVisible] = useState(false);
  const { score, summary, headline, basis, components } = readiness;
  if (score === null) return null;
  const scoreText = translate('ui.train.workoutDetail.recoveryScore', { score });
  return (
    <Card style={styles.card}>
      <Eyebrow color={colors.aiText}>
        {translate('ui.train.workoutDetail.recoveryEyebrow', { brand: BRAND_NAME.toUpperCase() })}
      </Eyebrow>
      <Text style={styles.text}>{summary ? `${scoreText} ${summary}` : scoreText}</Text>
      <TextLink
        label={translate('ui.train.workoutDetail.why')}
        spokenLabel={translate('ui.train.workoutDetail.whyTitle')}
        onPress={() => setWhyVisible(true)}
      />
      <ReasoningSheet
        visible={whyVisible}
        onClose={() => setWhyVisible(false)}
        title={translate('ui.train.workoutDetail.whyTitle')}
        heading={translate('ui.train.workoutDetail.whyHeading')}
        rationale={summary ?? headline ?? translate('ui.train.workoutDetail.whyFallback')}
        rows={components?.map((component) => ({
          label: readinessFactorLabel(component.key),
          value: `${Math.round(component.score)}/100`,
        }))}
        caveat={basis ?? translate('ui.train.workoutDetail.basedOnLogged')}
      />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm, alignItems: 'flex-start' },
    text: { ...typography.bodySmall, color: colors.textPrimary },
  }),
);
