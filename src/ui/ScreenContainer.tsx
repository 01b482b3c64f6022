import type { ReactElement, ReactNode } from 'react';
import { KeyboardAvoidingView, type RefreshControlProps, ScrollView, StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useTranslate } from '../i18n/useTranslate';
import { HeaderIconButton } from './HeaderIconButton';
import { SafeArea } from './SafeArea';
import { Text } from './Text';
import { colors, layout, spacing, themed, typography } from './theme';

type ScreenHeaderProps = {
  title?: string;
  subtitle?: string;
  /** A small line above the title. */
  eyebrow?: string;
  /** Stands at the end of the header row. */
  right?: ReactNode;
  onBack?: () => void;
  backLabel?: string;
};

export type ScreenContainerProps = ScreenHeaderProps & {
  /** Screens with a list of their own, which scrolls by itself, turn this off. */
  scroll?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
  edges?: readonly Edge[];
  children?: ReactNode;
};

const TOP_EDGE: readonly Edge[] = ['top'];

/** The frame of a screen: a header and a body in a column that stays readable on wide screens. */
export function ScreenContainer({
  scroll = true,
  refreshControl,
  edges = TOP_EDGE,
  children,
  ...header
}: ScreenContainerProps) {
  const { title, subtitle, eyebrow, right, onBack } = header;
  const hasHeader = title || subtitle || eyebrow || right || onBack;
  return (
    <SafeArea edges={edges} style={styles.screen}>
      {hasHeader ? <ScreenHeader {...header} /> : null}
      <KeyboardAvoidingView behavior="padding" style={styles.room}>
        {scroll ? (
          <ScrollView
            refreshControl={refreshControl}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[styles.column, styles.scrollingBody]}
          >
            {children}
          </ScrollView>
        ) : (
          <View style={[styles.column, styles.room]}>{children}</View>
        )}
      </KeyboardAvoidingView>
    </SafeArea>
  );
}

function ScreenHeader({ title, subtitle, eyebrow, right, onBack, backLabel }: ScreenHeaderProps) {
  const translate = useTranslate();
  return (
    <View style={[styles.column, styles.header]}>
      {onBack && (
        <HeaderIconButton
          icon="chevron-left"
          label={backLabel ?? translate('ui.components.screenContainer.back')}
          onPress={onBack}
        />
      )}
      <View style={styles.titles}>
        {eyebrow ? <Text style={styles.eyebrow}>{eyebrow}</Text> : null}
        {title ? (
          <Text role="heading" aria-level={1} style={onBack ? styles.titleAfterBack : styles.title}>
            {title}
          </Text>
        ) : null}
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      {right}
    </View>
  );
}

const styles = themed(() =>
  StyleSheet.create({
    screen: { flex: 1, backgroundColor: colors.background },
    room: { flex: 1 },
    column: {
      width: '100%',
      maxWidth: layout.maxContentWidth,
      alignSelf: 'center',
      paddingHorizontal: layout.screenPadding,
    },
    scrollingBody: { gap: spacing.md, paddingBottom: spacing.xl },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.xs,
      minHeight: 64,
      paddingTop: 4,
      paddingBottom: 8,
    },
    titles: { flex: 1 },
    eyebrow: { ...typography.caption, marginBottom: 2, color: colors.accentText },
    title: { ...typography.h1, color: colors.onSurface },
    titleAfterBack: { ...typography.h2, color: colors.onSurface },
    subtitle: { ...typography.bodySmall, color: colors.onSurfaceVariant },
  }),
);
