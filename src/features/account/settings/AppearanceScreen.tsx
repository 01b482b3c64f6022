import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { appConfig } from '../../../platform/appConfig';
import { SegmentedControl } from '../../../ui/fields/SegmentedControl';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { Text } from '../../../ui/text/Text';
import { type ThemeMode, themed, typography, useTheme } from '../../../ui/theme/theme';
import { AccentSwatches } from './AccentSwatches';
import { ThemePreview } from './ThemePreview';

const MODES: { value: ThemeMode; label: TextKey }[] = [
  { value: 'system', label: 'ui.more.appearance.modeSystem' },
  { value: 'light', label: 'ui.more.appearance.modeLight' },
  { value: 'dark', label: 'ui.more.appearance.modeDark' },
];

export function AppearanceScreen({ navigation }: NativeStackScreenProps<MoreRoutes, 'Appearance'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { mode, setMode } = useTheme();
  return (
    <RecoverShell title={translate('ui.more.appearance.title')} centered onBack={navigation.goBack}>
      <GroupHeader>{translate('ui.more.appearance.themeHeader')}</GroupHeader>
      <SegmentedControl
        byWords
        options={MODES.map(({ value, label }) => ({ value, label: translate(label) }))}
        value={mode}
        onChange={setMode}
      />
      <GroupHeader>{translate('ui.more.appearance.livePreviewHeader')}</GroupHeader>
      <ThemePreview />
      <GroupHeader>{translate('ui.more.appearance.accentHeader')}</GroupHeader>
      <AccentSwatches />
      <Text style={styles.footer}>
        {translate('ui.more.appearance.footer', { brand: BRAND_NAME, version: appConfig.version })}
      </Text>
    </RecoverShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ footer: { ...typography.meta, color: colors.textMuted, textAlign: 'center' } }),
);
