import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { type DataExport, latestExportQuery, requestExport } from '../../../../api/account/dataExports';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { extractErrorStatus, isRefusal } from '../../../../api/http/errors';
import { translate as translateNow } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../../lib/brand';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { Pill } from '../../../../ui/cards/Pill';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { showNotice } from '../../../../ui/dialogs/showNotice';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../../ui/screen/WaitingState';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { downloadDataExport } from './downloadDataExport';
import { formatExpiry, formatReady, formatSize } from './exportFormat';

const GONE = 410;

export function DownloadDataScreen({ navigation }: NativeStackScreenProps<MoreRoutes, 'DownloadData'>) {
  const translate = useTranslate();
  const latest = useQuery(latestExportQuery());
  const failed = shouldShowError(latest);
  return (
    <ScreenContainer title={translate('ui.more.downloadData.title')} onBack={navigation.goBack}>
      {failed || latest.data === undefined ? (
        <WaitingState failed={failed} onRetry={latest.refetch} />
      ) : (
        <LatestExport latest={latest.data} />
      )}
    </ScreenContainer>
  );
}

function LatestExport({ latest }: { latest: DataExport | null }) {
  const styles = useStyles();
  const translate = useTranslate();
  const ready = latest?.status === 'ready' ? latest : null;
  const isExpired = latest?.status === 'expired';
  return (
    <>
      {ready ? (
        <Pill
          tone="success"
          label={translate('ui.more.downloadData.tagReady', { time: formatReady(ready.createdAt) })}
        />
      ) : isExpired ? (
        <Pill tone="warning" label={translate('ui.more.downloadData.tagExpired')} />
      ) : (
        <Pill label={translate('ui.more.downloadData.tagNotRequested')} />
      )}
      <Heading size="h2">
        {translate(
          ready
            ? 'ui.more.downloadData.headingReady'
            : isExpired
              ? 'ui.more.downloadData.headingExpired'
              : 'ui.more.downloadData.headingDefault',
        )}
      </Heading>
      <Text style={styles.text}>
        {translate(ready ? 'ui.more.downloadData.bodyReady' : 'ui.more.downloadData.bodyDefault', {
          brand: BRAND_NAME,
        })}
      </Text>
      {ready && (
        <Card style={styles.contents}>
          {ready.groups.map(({ key, label, size }) => (
            <Row key={key} label={label} value={formatSize(size)} />
          ))}
          <Row label={translate('ui.more.downloadData.linkExpires')} value={formatExpiry(ready.expiresAt)} />
        </Card>
      )}
      <Card>
        <Text style={styles.text}>{translate('ui.more.downloadData.onlyYou')}</Text>
      </Card>
      {ready && <DownloadButton ready={ready} />}
      <RequestButton isAnother={ready !== null} />
    </>
  );
}

function Row({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <Text style={styles.rowLabel}>{label}</Text>
      <Text style={styles.rowValue}>{value}</Text>
    </View>
  );
}

function DownloadButton({ ready }: { ready: DataExport }) {
  const navigation = useNavigation();
  const translate = useTranslate();
  const latest = useQuery(latestExportQuery());
  const { mutate, isPending } = useMutation({
    mutationFn: () =>
      downloadDataExport(ready.id, `quvera-data-${ready.createdAt.slice(0, 10)}.zip`, navigation.isFocused),
    onSuccess: (isShared) => {
      if (isShared) return;
      showNotice(
        translateNow('ui.more.downloadData.shareUnavailableTitle'),
        translateNow('ui.more.downloadData.shareUnavailableBody'),
      );
    },
    onError: (failure) => {
      if (extractErrorStatus(failure) === GONE) {
        showNotice(
          translateNow('ui.more.downloadData.expiredTitle'),
          translateNow('ui.more.downloadData.expiredBody'),
        );
      } else {
        showFailure(
          failure,
          translateNow('ui.more.downloadData.downloadErrorTitle'),
          translateNow('ui.more.downloadData.tryAgain'),
        );
      }
      // It has expired, or a newer one, perhaps requested on another phone, has taken its place.
      if (isRefusal(failure)) void latest.refetch();
    },
  });
  return (
    <Button
      label={translate('ui.more.downloadData.downloadAll', { size: formatSize(ready.zipSize) })}
      loading={isPending}
      onPress={mutate}
    />
  );
}

function RequestButton({ isAnother }: { isAnother: boolean }) {
  const translate = useTranslate();
  const cache = useQueryClient();
  const { queryKey } = latestExportQuery();
  const { mutate, isPending } = useMutation({
    mutationFn: requestExport,
    onSuccess: (made) => {
      cache.setQueryData(queryKey, made);
    },
    onError: (failure) => {
      // Perhaps only the answer was lost, and the export on show is no more.
      if (!isRefusal(failure)) void cache.invalidateQueries({ queryKey });
      showFailure(
        failure,
        translateNow('ui.more.downloadData.prepareErrorTitle'),
        translateNow('ui.more.downloadData.prepareErrorBody'),
      );
    },
  });
  const label = translate(isAnother ? 'ui.more.downloadData.requestNew' : 'ui.more.downloadData.request');
  return (
    <Button
      variant={isAnother ? 'secondary' : 'primary'}
      label={label}
      accessibilityLabel={isPending ? translate('ui.more.downloadData.preparing') : label}
      loading={isPending}
      onPress={mutate}
    />
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    contents: { gap: spacing.sm },
    row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: spacing.md },
    rowLabel: { ...typography.bodySmall, color: colors.textSecondary },
    rowValue: { ...typography.label, color: colors.textPrimary },
  }),
);
