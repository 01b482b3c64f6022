import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import type { Plan } from '../../../api/training/plans';
import { useAuth } from '../../../auth/AuthProvider';
import { type TextKey, translate } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { announce } from '../../../platform/announcements';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { askForPlan, type PlanOutcome } from './planGeneration';
import { useOnboardingWizard } from './wizard/OnboardingWizardProvider';

const TITLES: Record<PlanOutcome['name'], TextKey> = {
  generated: 'onboarding.generating.ready',
  failed: 'onboarding.generating.failed',
};

export const PlanGeneratingScreen = () => {
  const { clearDraft } = useOnboardingWizard();
  const { markOnboardingCompleted } = useAuth();
  const [request, setRequest] = useState<Promise<PlanOutcome> | null>(null);
  const [outcome, setOutcome] = useState<PlanOutcome | null>(null);

  // React may run an effect twice, and the server would make two plans.
  const hasAsked = useRef(false);
  useEffect(() => {
    if (hasAsked.current) return;
    hasAsked.current = true;
    setRequest(askForPlan());
  }, []);

  useEffect(() => {
    let isShown = true;
    request?.then((reached) => {
      if (!isShown) return;
      setOutcome(reached);
      announce(translate(TITLES[reached.name]));
    });
    return () => {
      isShown = false;
    };
  }, [request]);

  const finish = async () => {
    await clearDraft();
    markOnboardingCompleted();
  };

  if (!outcome) return <Generating />;
  if (outcome.name === 'generated') return <Generated plan={outcome.plan} onStart={finish} />;
  const retry = () => {
    setOutcome(null);
    setRequest(askForPlan(outcome.plan));
  };
  return <Failed message={outcome.message} onRetry={retry} onSkip={finish} />;
};

const Generating = () => {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <ScreenContainer title={translate('onboarding.generating.building')} scroll={false}>
      <View style={styles.waiting}>
        <ActivityIndicator aria-hidden size="large" color={colors.accent} />
        <Text style={styles.picking}>{translate('onboarding.generating.picking')}</Text>
      </View>
    </ScreenContainer>
  );
};

const Generated = ({ plan, onStart }: { plan: Plan; onStart: () => void }) => {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Outcome
      title={translate(TITLES.generated)}
      actions={<Button label={translate('onboarding.generating.getStarted')} onPress={onStart} />}
    >
      <Card style={styles.plan}>
        <Text aria-hidden style={styles.target}>
          🎯
        </Text>
        <Heading size="h1" style={styles.programName}>
          {plan.programName || translate('ui.onboarding.planGenerating.yourProgram')}
        </Heading>
        {plan.rationale ? <Text style={styles.rationale}>{plan.rationale}</Text> : null}
      </Card>
    </Outcome>
  );
};

type FailedProps = { message: string; onRetry: () => void; onSkip: () => void };

const Failed = ({ message, onRetry, onSkip }: FailedProps) => {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <Outcome
      title={translate(TITLES.failed)}
      actions={
        <>
          <Button label={translate('onboarding.generating.retry')} onPress={onRetry} />
          <Button variant="secondary" label={translate('onboarding.generating.skip')} onPress={onSkip} />
        </>
      }
    >
      <Card style={styles.failure}>
        <Text style={styles.message}>{message}</Text>
        <Text style={styles.reassurance}>{translate('onboarding.generating.answersSaved')}</Text>
      </Card>
    </Outcome>
  );
};

const EDGES: readonly Edge[] = ['top', 'bottom'];

/** The buttons stay where those of the steps before were. */
const Outcome = ({
  title,
  actions,
  children,
}: {
  title: string;
  actions: ReactNode;
  children: ReactNode;
}) => {
  const styles = useStyles();
  return (
    <ScreenContainer title={title} edges={EDGES} scroll={false}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.outcome}>
        {children}
      </ScrollView>
      <View style={styles.actions}>{actions}</View>
    </ScreenContainer>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    waiting: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing.md },
    picking: { ...typography.body, color: colors.textSecondary, textAlign: 'center' },
    outcome: { paddingBottom: spacing.md },
    actions: { gap: spacing.sm, paddingVertical: spacing.sm },
    failure: { gap: spacing.sm },
    message: { ...typography.body, color: colors.dangerText },
    reassurance: { ...typography.meta, color: colors.textMuted },
    plan: { gap: spacing.md, paddingVertical: spacing.lg },
    target: { fontSize: 40, lineHeight: 48, textAlign: 'center' },
    programName: { textAlign: 'center' },
    rationale: { ...typography.body, color: colors.textPrimary },
  }),
);
