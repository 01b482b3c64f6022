import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useTranslate } from '../../i18n/useTranslate';
import { SteadyScrollView } from '../../ui/screen/LateCards';
import { SafeArea } from '../../ui/screen/SafeArea';
import { useScreenFrame } from '../../ui/screen/screenFrame';
import { Text } from '../../ui/text/Text';
import { spacing, themed, typography } from '../../ui/theme/theme';
import { useGreeting } from './useGreeting';

const TOP_EDGE: readonly Edge[] = ['top'];

/** The column that every view of the day stands in. */
export function TodayShell({ children }: { children: ReactNode }) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  return (
    <SafeArea edges={TOP_EDGE} style={screenFrame.screen}>
      <SteadyScrollView
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[screenFrame.column, screenFrame.body, styles.column]}
      >
        {children}
      </SteadyScrollView>
    </SafeArea>
  );
}

/** Heads the views that have little to show yet. */
export function PlainHeader() {
  const styles = useStyles();
  const translate = useTranslate();
  const { greeting } = useGreeting();
  return (
    <View style={styles.header}>
      <Text role="heading" aria-level={1} style={styles.title}>
        {translate('ui.today.todayStates.today')}
      </Text>
      <Text style={styles.greeting}>{greeting}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    column: { paddingTop: spacing.sm },
    header: { gap: spacing.xs },
    title: { ...typography.display, color: colors.textPrimary },
    greeting: { ...typography.body, color: colors.textSecondary },
  }),
);
