import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useTranslate } from '../../i18n/useTranslate';
import { BackChip } from '../buttons/BackChip';
import { PressSurface } from '../buttons/PressSurface';
import { Icon, type IconName } from '../Icon';
import { BrandMark } from '../marks/BrandMark';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { type ColorRoles, radius, spacing, themed, typography, useTheme } from '../theme/theme';
import { SafeArea } from './SafeArea';
import { useScreenFrame } from './screenFrame';

type StateLayoutTone = 'accent' | 'ai' | 'warning' | 'neutral';

/** Labels are unique within a page. */
type StateLayoutAction = {
  label: string;
  onPress: () => void;
  variant?: 'secondary';
  disabled?: boolean;
  loading?: boolean;
};

type StateLayoutProps = {
  /** Names the flow that the page belongs to, above the title. */
  flowLabel: string;
  flowIcon: IconName;
  flowTone?: StateLayoutTone;
  title: string;
  description: string;
  children?: ReactNode;
  /** A small line above the buttons. */
  footnote?: string;
  actions: readonly StateLayoutAction[];
  onBack?: () => void;
  showBrand?: boolean;
};

const EDGES: readonly Edge[] = ['top', 'bottom'];

const toneColor = (tone: StateLayoutTone, colors: ColorRoles) =>
  ({ accent: colors.accent, ai: colors.aiAccent, warning: colors.warning, neutral: colors.textSecondary })[
    tone
  ];

/** A page of its own that explains why a step is blocked or paused, with the ways on at its foot. */
export function StateLayout({
  flowLabel,
  flowIcon,
  flowTone = 'accent',
  title,
  description,
  children,
  footnote,
  actions,
  onBack,
  showBrand = false,
}: StateLayoutProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const { colors } = useTheme();
  const flowColor = toneColor(flowTone, colors);
  return (
    <SafeArea edges={EDGES} style={screenFrame.screen}>
      <ScrollView style={screenFrame.room} contentContainerStyle={[screenFrame.column, styles.content]}>
        {(onBack || showBrand) && (
          <View style={styles.top}>
            {onBack && (
              <BackChip label={translate('ui.components.statePanels.back')} onPress={onBack} iconSize={18} />
            )}
            {showBrand && <BrandMark withName />}
          </View>
        )}
        <View style={styles.heading}>
          <View style={styles.flow}>
            <Icon name={flowIcon} size={18} color={flowColor} />
            <Text style={[styles.flowLabel, { color: flowColor }]}>{flowLabel}</Text>
          </View>
          <Heading level={1} size="h1" style={styles.title}>
            {title}
          </Heading>
          <Text style={styles.description}>{description}</Text>
        </View>
        {children}
      </ScrollView>
      <View style={[screenFrame.column, styles.footer]}>
        {footnote ? <Text style={styles.footnote}>{footnote}</Text> : null}
        {actions.map((action) => (
          <ActionButton key={action.label} {...action} />
        ))}
      </View>
    </SafeArea>
  );
}

function ActionButton({ label, onPress, variant, disabled = false, loading = false }: StateLayoutAction) {
  const styles = useStyles();
  const secondary = variant === 'secondary';
  const dimmed = disabled || loading;
  return (
    <PressSurface
      once
      aria-label={label}
      aria-busy={loading}
      disabled={disabled}
      onPress={loading ? undefined : onPress}
      radius={radius.md}
      pressedOpacity={dimmed ? 0.5 : 0.88}
      style={[secondary ? styles.secondary : styles.primary, dimmed && styles.dimmed]}
      contentStyle={styles.action}
    >
      <Text style={[styles.actionLabel, secondary && styles.secondaryLabel]}>{label}</Text>
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    content: { gap: 18, paddingHorizontal: spacing.lg, paddingTop: 8, paddingBottom: 16 },
    top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    heading: { gap: 10 },
    flow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    flowLabel: { ...typography.label, flexShrink: 1, fontSize: 13, letterSpacing: 0.7 },
    title: { lineHeight: 28 },
    description: { ...typography.body, fontSize: 13, lineHeight: 19, color: colors.textSecondary },
    footer: { gap: 10, paddingHorizontal: spacing.lg, paddingTop: 8, paddingBottom: 8 },
    footnote: { ...typography.meta, color: colors.textSecondary, textAlign: 'center' },
    action: {
      minHeight: 52,
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    primary: { backgroundColor: colors.accent },
    secondary: { borderWidth: 1, borderColor: colors.border, backgroundColor: colors.surface },
    dimmed: { opacity: 0.5 },
    actionLabel: { ...typography.h3, fontSize: 15, color: colors.textOnAccent, textAlign: 'center' },
    secondaryLabel: { color: colors.textPrimary },
  }),
);
