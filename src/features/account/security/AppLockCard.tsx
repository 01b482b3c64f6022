import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '../../../auth/AuthProvider';
import { BIOMETRIC_LOCK_IDLE_TIMEOUT_OPTIONS } from '../../../auth/appLock';
import { useTranslate } from '../../../i18n/useTranslate';
import { Chip } from '../../../ui/fields/Chip';
import { GroupCard } from '../../../ui/settings/bold/GroupCard';
import { ToggleRow } from '../../../ui/settings/bold/ToggleRow';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { useAppLockSwitch } from './useAppLockSwitch';

export function AppLockCard() {
  const styles = useStyles();
  const translate = useTranslate();
  const {
    isBiometricHardwareReady,
    isBiometricLockEnabled,
    biometricLockIdleTimeoutMinutes,
    setBiometricLockIdleTimeout,
  } = useAuth();
  const [hasFailed, setHasFailed] = useState(false);
  const lock = useAppLockSwitch(() => setHasFailed(true));
  return (
    <GroupCard>
      <ToggleRow
        {...lock}
        onValueChange={(turnOn) => {
          setHasFailed(false);
          lock.onValueChange(turnOn);
        }}
        icon="user"
        title={translate('ui.more.security.faceIdTitle')}
        subtitle={translate(
          isBiometricHardwareReady ? 'ui.more.security.faceIdEnable' : 'ui.more.security.faceIdUnavailable',
        )}
      />
      {hasFailed && (
        <View style={styles.part}>
          <ErrorText text={translate('ui.more.security.biometricVerifyError')} />
        </View>
      )}
      {isBiometricLockEnabled && (
        <View style={styles.part}>
          <Text style={styles.caption}>{translate('ui.more.security.lockAfter')}</Text>
          <View style={styles.choices}>
            {BIOMETRIC_LOCK_IDLE_TIMEOUT_OPTIONS.map((minutes) => (
              <Chip
                key={minutes}
                label={
                  minutes
                    ? translate('ui.more.security.minutes', { minutes })
                    : translate('ui.more.security.immediately')
                }
                selected={minutes === biometricLockIdleTimeoutMinutes}
                onPress={() => void setBiometricLockIdleTimeout(minutes).catch(() => setHasFailed(true))}
              />
            ))}
          </View>
        </View>
      )}
    </GroupCard>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    part: { gap: spacing.sm, padding: spacing.md },
    caption: { ...typography.meta, color: colors.textSecondary },
    choices: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  }),
);
