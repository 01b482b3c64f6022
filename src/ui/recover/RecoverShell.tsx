import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useTranslate } from '../../i18n/useTranslate';
import { SafeArea } from '../screen/SafeArea';
import { useScreenFrame } from '../screen/screenFrame';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { useTitleLimit } from '../theme/textScale';
import { themed, typography } from '../theme/theme';
import { CircleButton } from './CircleButton';

type HeaderProps = {
  title: string;
  subtitle?: string;
  /** A small title in the middle in place of a large one at the start. */
  centered?: boolean;
  onBack?: () => void;
  /** Stands at the end of the header. */
  right?: ReactNode;
};

type RecoverShellProps = HeaderProps & {
  children: ReactNode;
  /** Stays in place under the body. */
  footer?: ReactNode;
  contentStyle?: StyleProp<ViewStyle>;
  edges?: readonly Edge[];
};

const TOP_EDGE: readonly Edge[] = ['top'];

export function RecoverShell({
  children,
  footer,
  contentStyle,
  edges = TOP_EDGE,
  ...header
}: RecoverShellProps) {
  const screenFrame = useScreenFrame();
  return (
    <SafeArea edges={edges} style={screenFrame.screen}>
      <Header {...header} />
      <KeyboardAvoidingView behavior="padding" style={screenFrame.room}>
        <ScrollView
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[screenFrame.column, screenFrame.body, contentStyle]}
        >
          {children}
        </ScrollView>
        {footer ? <View style={[screenFrame.column, screenFrame.footer]}>{footer}</View> : null}
      </KeyboardAvoidingView>
    </SafeArea>
  );
}

function Header({ title, subtitle, centered = false, onBack, right }: HeaderProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const titleLimit = useTitleLimit();
  // Both ends as wide as a button keep the title in the middle of the screen.
  const emptyEnd = centered ? <View style={styles.emptyEnd} /> : null;
  return (
    <View style={[screenFrame.column, screenFrame.header]}>
      {onBack ? (
        <CircleButton icon="chevron-left" label={translate('ui.recover.parts.back')} onPress={onBack} />
      ) : (
        emptyEnd
      )}
      <View style={styles.titles}>
        <Heading level={1} size="h1" maxFontSizeMultiplier={titleLimit} style={centered && styles.smallTitle}>
          {title}
        </Heading>
        {subtitle ? <Text style={[styles.subtitle, centered && styles.centredText]}>{subtitle}</Text> : null}
      </View>
      {right ?? emptyEnd}
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    emptyEnd: { width: 40 },
    titles: { flex: 1 },
    centredText: { textAlign: 'center' },
    smallTitle: { fontSize: 18, lineHeight: 24, textAlign: 'center' },
    subtitle: { ...typography.meta, color: colors.textMuted },
  }),
);
