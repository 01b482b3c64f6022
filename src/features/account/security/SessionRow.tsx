import { StyleSheet, View } from 'react-native';
import type { SignedInSession } from '../../../api/account/signedInSessions';
import { useTranslate } from '../../../i18n/useTranslate';
import { wholeTimeAgo } from '../../../lib/dates/wholeTimeAgo';
import { Icon } from '../../../ui/Icon';
import { RowFrame } from '../../../ui/settings/bold/RowFrame';
import { RowLines } from '../../../ui/settings/bold/RowLines';
import { Text } from '../../../ui/text/Text';
import { fonts, themed, useTheme } from '../../../ui/theme/theme';
import { describeUserAgent } from './describeUserAgent';

type SessionRowProps = { session: SignedInSession; onPress: () => void };

/** The device in the member's hand is only named; each other one can be signed out. */
export function SessionRow({ session: { current, userAgent, createdAt }, onPress }: SessionRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { name, detail, icon } = describeUserAgent(userAgent);
  const subtitle = current
    ? translate('ui.more.security.currentDeviceDetail', { detail })
    : translate('ui.more.security.activeDetail', { ago: wholeTimeAgo(createdAt), detail });
  return (
    <RowFrame
      label={translate(
        current ? 'ui.more.security.currentDeviceA11y' : 'ui.more.security.signOutDeviceA11y',
        { name },
      )}
      onPress={current ? undefined : onPress}
    >
      <Icon name={icon} size={18} color={current ? colors.success : colors.textSecondary} />
      <RowLines
        title={name}
        subtitle={subtitle}
        end={
          current ? (
            <View style={styles.dot} />
          ) : (
            <Text style={styles.signOut}>{translate('ui.more.security.signOut')}</Text>
          )
        }
      />
    </RowFrame>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.success },
    signOut: { fontFamily: fonts.bodyBold, fontSize: 14, color: colors.dangerText },
  }),
);
