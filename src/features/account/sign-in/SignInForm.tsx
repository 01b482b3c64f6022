import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../../../ui/text/Text';
import { layout, spacing, themed, typography } from '../../../ui/theme/theme';

/** Lines and buttons as wide as a desktop's window are hard to take in. */
export const FORM_WIDTH = 440;

type SignInFormProps = {
  title: string;
  subtitle: string;
  error?: string | null;
  /** The fields. */
  children?: ReactNode;
  /** Below the fields and the error. */
  actions: ReactNode;
  /** The way to another form, at the foot of the screen. */
  footer?: ReactNode;
};

/** The frame that all forms of the sign-in screens share. */
export const SignInForm = ({ title, subtitle, error, children, actions, footer }: SignInFormProps) => {
  const styles = useStyles();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.content,
          { paddingTop: top + spacing.xxl, paddingBottom: bottom + spacing.lg },
        ]}
      >
        {/* Password managers look for fields that share a form. */}
        <View role="form" aria-label={title} style={styles.form}>
          <View style={styles.heading}>
            <Text role="heading" aria-level={1} style={styles.title}>
              {title}
            </Text>
            <Text style={styles.subtitle}>{subtitle}</Text>
          </View>
          {children}
          {/* Always there: a screen reader tells of changes within a region that it knows already. */}
          <View role="alert" aria-live="assertive">
            {error ? <Text style={styles.error}>{error}</Text> : null}
          </View>
          <View style={styles.actions}>{actions}</View>
        </View>
        {footer ? <View style={styles.footer}>{footer}</View> : null}
      </ScrollView>
    </KeyboardAvoidingView>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background },
    content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: layout.screenPadding },
    form: { width: '100%', maxWidth: FORM_WIDTH, gap: spacing.md },
    heading: { gap: spacing.sm, marginBottom: spacing.md },
    title: typography.display,
    subtitle: { ...typography.body, color: colors.textSecondary },
    error: { ...typography.bodySmall, color: colors.dangerText },
    actions: { gap: spacing.sm },
    footer: {
      flexGrow: 1,
      width: '100%',
      maxWidth: FORM_WIDTH,
      justifyContent: 'flex-end',
      paddingTop: spacing.lg,
    },
  }),
);
