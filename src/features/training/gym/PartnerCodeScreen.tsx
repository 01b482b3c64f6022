import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { partnerQuery } from '../../../api/training/partner';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { confirmAction } from '../../../ui/dialogs/confirmAction';
import { TextInput } from '../../../ui/fields/TextInput';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { SkeletonCard } from '../../../ui/screen/SkeletonCard';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { OutlineButton } from '../../../ui/settings/plain/OutlineButton';
import { TextAction } from '../../../ui/settings/plain/TextAction';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { LinkedPartner } from './LinkedPartner';
import { useLinkCode, useRemoveCode } from './usePartnerCode';

const LONGEST_CODE = 40;

type Props = NativeStackScreenProps<MoreRoutes, 'PartnerCode'>;

export function PartnerCodeScreen({ navigation }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: partner, isPending, refetch } = useQuery(partnerQuery());
  const [replacing, setReplacing] = useState(false);
  const removal = useRemoveCode();

  const remove = () =>
    confirmAction(
      translate('ui.more.partnerCode.removeConfirmTitle'),
      translate('ui.more.partnerCode.removeConfirmBody'),
      translate('ui.more.partnerCode.remove'),
      () => removal.mutate(),
      true,
      translate('ui.more.partnerCode.cancel'),
    );

  const page = () => {
    if (isPending) return <SkeletonCard lines={4} />;
    if (partner === undefined) {
      return <ErrorState message={translate('ui.more.partnerCode.loadError')} onRetry={refetch} />;
    }
    return (
      <>
        {partner ? (
          <LinkedPartner
            partner={partner}
            onOpenGym={() => navigation.navigate('MyGym', undefined, { pop: true })}
          />
        ) : (
          <Text style={styles.text}>{translate('ui.more.partnerCode.intro')}</Text>
        )}
        {!partner || replacing ? (
          <CodeEntry
            replacing={partner !== null && replacing}
            onDone={() => setReplacing(false)}
            navigation={navigation}
          />
        ) : (
          <>
            <OutlineButton
              label={translate('ui.more.partnerCode.changeCode')}
              onPress={() => setReplacing(true)}
            />
            <TextAction
              danger
              label={translate(
                removal.isPending ? 'ui.more.partnerCode.removing' : 'ui.more.partnerCode.removeCode',
              )}
              onPress={() => {
                if (!removal.isPending) remove();
              }}
            />
          </>
        )}
      </>
    );
  };
  return (
    <RecoverShell centered title={translate('ui.more.partnerCode.title')} onBack={navigation.goBack}>
      {page()}
    </RecoverShell>
  );
}

type CodeEntryProps = { replacing: boolean; onDone: () => void; navigation: Props['navigation'] };

function CodeEntry({ replacing, onDone, navigation }: CodeEntryProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [code, setCode] = useState('');
  const close = () => {
    setCode('');
    onDone();
  };
  const link = useLinkCode(close, (reason, refused) => {
    // Whoever has gone elsewhere meanwhile stays there.
    if (navigation.isFocused()) navigation.navigate('PartnerCodeProblems', { reason, code: refused });
  });
  const ready = code.trim() !== '' && !link.isPending;
  const send = () => {
    if (ready) link.mutate({ code: code.toUpperCase(), replacing });
  };
  const placeholder = translate('ui.more.partnerCode.placeholder');
  return (
    <>
      <GroupHeader>
        {translate(replacing ? 'ui.more.partnerCode.newCodeHeader' : 'ui.more.partnerCode.enterCodeHeader')}
      </GroupHeader>
      <TextInput
        aria-label={placeholder}
        placeholder={placeholder}
        placeholderTextColor={colors.textMuted}
        value={code}
        onChangeText={setCode}
        maxLength={LONGEST_CODE}
        autoCapitalize="characters"
        autoCorrect={false}
        returnKeyType="go"
        onSubmitEditing={send}
        style={styles.field}
      />
      <Button
        label={translate(replacing ? 'ui.more.partnerCode.replaceCode' : 'ui.more.partnerCode.linkCode')}
        loading={link.isPending}
        disabled={code.trim() === ''}
        onPress={send}
      />
      {replacing && <TextAction label={translate('ui.more.partnerCode.cancel')} onPress={close} />}
      <TextAction
        accent
        label={translate('ui.more.partnerCode.havingTrouble')}
        onPress={() => navigation.navigate('PartnerCodeProblems')}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.body, color: colors.textSecondary },
    field: {
      minHeight: touch.min,
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderColor: colors.outline,
      borderRadius: radius.md,
      backgroundColor: colors.surface,
      ...typography.body,
      color: colors.textPrimary,
    },
  }),
);
