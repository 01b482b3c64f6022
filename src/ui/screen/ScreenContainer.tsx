import type { ReactElement, ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  type RefreshControlProps,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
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

/** The frame of a screen: a header and a body in a column that stays readable on wide screens. */
export function ScreenContainer({
  scroll = true,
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
  const isFooterFixed = useWindowDimensions().height >= ROOM_WITH_FOOTER * useTextScale();
  const hasTitles = title || subtitle || eyebrow || right || onBack;
  return (
    <SafeArea edges={edges} style={screenFrame.screen}>
      {header ? <View style={screenFrame.column}>{header}</View> : null}
      {hasTitles ? <ScreenHeader {...titles} /> : null}
      <KeyboardAvoidingView {...wheelBeside} behavior="padding" style={screenFrame.room}>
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
