import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { HeaderIconButton } from '../../../ui/buttons/HeaderIconButton';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { useOffline } from '../../../ui/screen/useOffline';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';

type ChatHeaderProps = { onBack: () => void; onOpenSettings: () => void };

export function ChatHeader({ onBack, onOpenSettings }: ChatHeaderProps) {
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  const offline = useOffline();
  return (
    <View style={[screenFrame.header, styles.header]}>
      <HeaderIconButton icon="chevron-left" label={translate('ui.recover.aiCoach.back')} onPress={onBack} />
      <View style={styles.titles}>
        <View style={styles.titleRow}>
          {!offline && <View style={styles.dot} />}
          <Heading level={1} style={styles.title}>
            {translate('ui.recover.aiCoach.headerTitle', { brand: BRAND_NAME })}
          </Heading>
        </View>
        {/* Without a network it would be wrong. */}
        {!offline && <Text style={styles.subtitle}>{translate('ui.recover.aiCoach.headerSubtitle')}</Text>}
      </View>
      <HeaderIconButton
        icon="settings"
        label={translate('ui.recover.aiCoach.settingsTitle')}
        onPress={onOpenSettings}
      />
    </View>
  );
}

const DOT = 8;

const useStyles = themed((colors) =>
  StyleSheet.create({
    header: { gap: spacing.sm },
    titles: { flex: 1 },
    titleRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: colors.success },
    title: { flexShrink: 1, fontSize: 18 },
    subtitle: { ...typography.meta, color: colors.textSecondary },
  }),
);
