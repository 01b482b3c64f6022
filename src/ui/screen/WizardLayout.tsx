import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useTranslate } from '../../i18n/useTranslate';
import { BackChip } from '../buttons/BackChip';
import { Button } from '../buttons/Button';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { spacing, themed, typography } from '../theme/theme';
import { SafeArea } from './SafeArea';
import { StepProgressBar, type StepProgressBarProps } from './StepProgressBar';
import { useScreenFrame } from './screenFrame';

type WizardLayoutProps = Omit<StepProgressBarProps, 'showBrand'> & {
  title: string;
  subtitle?: string;
  children?: ReactNode;
  /** Without it there is no back control. */
  onBack?: () => void;
  nextLabel?: string;
  nextDisabled?: boolean;
  nextLoading?: boolean;
} & (
    | { onNext: () => void; hideFooter?: false }
    /** For screens that draw their own buttons. */
    | { onNext?: undefined; hideFooter: true }
  );

const EDGES: readonly Edge[] = ['top', 'bottom'];

/** The frame of a page that is one step of several. Its button stays in place while the page scrolls. */
export function WizardLayout({
  title,
  subtitle,
  children,
  onBack,
  onNext,
  nextLabel,
  nextDisabled,
  nextLoading,
  hideFooter,
  ...progress
}: WizardLayoutProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <SafeArea edges={EDGES} style={screenFrame.screen}>
      <KeyboardAvoidingView behavior="padding" style={screenFrame.room}>
        <ScrollView
          style={screenFrame.room}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[screenFrame.column, styles.content]}
        >
          <StepProgressBar {...progress} />
          {onBack && <BackChip label={translate('wizard.back')} onPress={onBack} />}
          <View style={styles.heading}>
            <Heading level={1} size="h1">
              {title}
            </Heading>
            {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
          </View>
          <View style={styles.answers}>{children}</View>
        </ScrollView>
        {!hideFooter && (
          <View style={[screenFrame.column, styles.footer]}>
            <Button
              label={nextLabel ?? translate('ui.components.wizardLayout.continue')}
              onPress={onNext}
              disabled={nextDisabled}
              loading={nextLoading}
            />
          </View>
        )}
      </KeyboardAvoidingView>
    </SafeArea>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    content: { gap: spacing.sm + spacing.xs, paddingTop: spacing.md, paddingBottom: spacing.md },
    heading: { gap: spacing.xs },
    subtitle: { ...typography.meta, color: colors.textSecondary },
    answers: { gap: spacing.sm, marginTop: spacing.xs },
    footer: { paddingVertical: spacing.sm },
  }),
);
