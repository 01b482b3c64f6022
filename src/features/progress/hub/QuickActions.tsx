import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { Icon, type IconName } from '../../../ui/Icon';
import { HorizontalScroll } from '../../../ui/screen/HorizontalScroll';
import { fonts, radius, themed, touch, useTheme } from '../../../ui/theme/theme';
import { useProgressNavigation } from '../progressNavigation';

const ACTIONS = [
  { icon: 'scale', label: 'ui.more.progressOverview.logWeight', route: 'LogWeight' },
  { icon: 'ruler', label: 'ui.more.progressOverview.measurements', route: 'LogMeasurement' },
  { icon: 'camera', label: 'ui.more.progressOverview.addPhoto', route: 'ProgressPhotos' },
  { icon: 'check', label: 'ui.more.progressOverview.checkIn', route: 'CheckIn' },
] as const;

/** What a member most often comes for. */
export function QuickActions() {
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  return (
    <HorizontalScroll apart={0}>
      {ACTIONS.map(({ icon, label, route }) => (
        <QuickAction key={route} icon={icon} label={translate(label)} onPress={() => navigate(route)} />
      ))}
    </HorizontalScroll>
  );
}

type QuickActionProps = { icon: IconName; label: string; onPress: () => void };

function QuickAction({ icon, label, onPress }: QuickActionProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <LabelSurface
      label={label}
      mark={<Icon name={icon} size={18} color={colors.accentText} />}
      onPress={onPress}
      hitSlop={REACH}
      radius={radius.pill}
      pressedOpacity={0.85}
      style={styles.action}
      labelStyle={styles.label}
    />
  );
}

const HEIGHT = 40;
const REACH = { top: (touch.min - HEIGHT) / 2, bottom: (touch.min - HEIGHT) / 2 };

const useStyles = themed((colors) =>
  StyleSheet.create({
    action: { minHeight: HEIGHT, backgroundColor: colors.surface },
    label: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.textPrimary },
  }),
);
