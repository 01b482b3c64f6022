import type { ReactElement, ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  Platform,
  type RefreshControlProps,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import { useTranslate } from '../../i18n/useTranslate';
import { BackButton } from '../buttons/BackButton';
import { Heading } from '../text/Heading';
import { Text } from '../text/Text';
import { useTextScale, useTitleLimit, useWordScale } from '../theme/textScale';
import { restOfLine, spacing, themed, typography } from '../theme/theme';
import { SteadyScrollView } from './LateCards';
import { NextFrame } from './NextFrame';
import { SafeArea } from './SafeArea';
import { useScreenFrame } from './screenFrame';
import { wheelBeside } from './wheelBeside';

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
  /** Of a screen's own, in place of the title's row. Like that, it comes with the tap that opens the page. */
  header?: ReactNode;
  /** Screens with a list of their own, which scrolls by itself, turn this off. */
  scroll?: boolean;
  /** With so much above and below its own list that a browser's low window would leave that no room. */
  crowded?: boolean;
  /** Holds `LateCards`. */
  steady?: boolean;
  refreshControl?: ReactElement<RefreshControlProps>;
  edges?: readonly Edge[];
  children?: ReactNode;
  /** Stays in place under a body that scrolls, or ends it where there is little room. */
  footer?: ReactNode;
};

const TOP_EDGE: readonly Edge[] = ['top'];
/** How high a window must be, with texts of the usual size, for a footer that leaves enough of the body to be seen. */
const ROOM_WITH_FOOTER = 500;
/** A laptop's window at twice its size, or that of a phone held sideways. In a lower one, public/index.html lets all scroll. */
const isLow = ({ width, height }: { width: number; height: number }) =>
  Platform.OS === 'web' && width >= 480 && height > 260 && height <= 400;

/** The frame of a screen: a header and a body in a column that stays readable on wide screens. */
export function ScreenContainer({
  scroll = true,
  crowded = false,
  steady = false,
  refreshControl,
  edges = TOP_EDGE,
  header,
  footer,
  children,
  ...titles
}: ScreenContainerProps) {
  const screenFrame = useScreenFrame();
  const List = steady ? SteadyScrollView : ScrollView;
  const { title, subtitle, eyebrow, right, onBack } = titles;
  const size = useWindowDimensions();
  const isFooterFixed = size.height >= ROOM_WITH_FOOTER * useTextScale();
  const scrollsWhole = crowded && isLow(size);
  const hasTitles = title || subtitle || eyebrow || right || onBack;
  return (
    <SafeArea edges={edges} style={[screenFrame.screen, scrollsWhole && whole.screen]}>
      {header ? <View style={screenFrame.column}>{header}</View> : null}
      {hasTitles ? <ScreenHeader {...titles} /> : null}
      <KeyboardAvoidingView
        {...wheelBeside}
        behavior="padding"
        style={[screenFrame.room, scrollsWhole && whole.room]}
      >
        <NextFrame>
          {scroll ? (
            <List
              refreshControl={refreshControl}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={[screenFrame.column, screenFrame.body]}
            >
              {children}
              {isFooterFixed ? null : footer}
            </List>
          ) : (
            <View style={[screenFrame.column, screenFrame.room]}>{children}</View>
          )}
        </NextFrame>
        {footer && isFooterFixed ? (
          <View style={[screenFrame.column, screenFrame.footer]}>{footer}</View>
        ) : null}
      </KeyboardAvoidingView>
    </SafeArea>
  );
}

function ScreenHeader({ title, subtitle, eyebrow, right, onBack, backLabel }: ScreenHeaderProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const flexBasis = WORD_WIDTH * useWordScale();
  const titleLimit = useTitleLimit();
  return (
    <View style={[screenFrame.column, screenFrame.header, styles.header, subtitle && styles.withSubtitle]}>
      {onBack && (
        <BackButton label={backLabel ?? translate('ui.components.screenContainer.back')} onPress={onBack} />
      )}
      <View style={[styles.titles, { flexBasis }]}>
        {eyebrow ? <Text style={styles.eyebrow}>{eyebrow}</Text> : null}
        {title ? (
          <Heading level={1} size={onBack ? 'h2' : 'h1'} maxFontSizeMultiplier={titleLimit}>
            {title}
          </Heading>
        ) : null}
        {subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
      </View>
      {right}
    </View>
  );
}

/** What a title's longest word mostly needs; beside a wide control on a narrow screen it would be broken. */
const WORD_WIDTH = 110;

const whole = StyleSheet.create({
  screen: { overflowY: 'auto' } as ViewStyle,
  room: { minHeight: 360 },
});

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { flexWrap: 'wrap', alignContent: 'center', justifyContent: 'flex-end' },
    // As far from the first card as that is from the next.
    withSubtitle: { paddingBottom: spacing.md },
    titles: restOfLine,
    eyebrow: { ...typography.caption, marginBottom: 2, color: colors.accentText },
    subtitle: { ...typography.bodySmall, color: colors.onSurfaceVariant },
  }),
);
