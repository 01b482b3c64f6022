import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { disableTwoFactor, setupTwoFactor, type TwoFactorSetup } from '../../../../api/account/twoFactor';
import { extractErrorCode } from '../../../../api/http/errors';
import { useAuth } from '../../../../auth/AuthProvider';
import { useTranslate } from '../../../../i18n/useTranslate';
import { Button } from '../../../../ui/buttons/Button';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Pill } from '../../../../ui/cards/Pill';
import { confirmAction } from '../../../../ui/dialogs/confirmAction';
import { radius } from '../../../../ui/theme/theme';
import { PasswordForm } from '../PasswordForm';
import { SecurityCard } from '../SecurityCard';
import { RecoveryCodes } from './RecoveryCodes';
import { SetupForm } from './SetupForm';
import { tellRecoveryCodes } from './tellRecoveryCodes';
import { useUnseenRecoveryCodes } from './useEnableTwoFactor';

type Step =
  | { name: 'idle' | 'password' }
  | { name: 'setup'; setup: TwoFactorSetup }
  | { name: 'recoveryCodes'; codes: string[] };

const IDLE: Step = { name: 'idle' };

/** A code from an authenticator app at every login. What a set-up shows lives only as long as this card. */
export function TwoFactorCard() {
  const translate = useTranslate();
  const navigation = useNavigation();
  const { user, refreshUser } = useAuth();
  const [step, setStep] = useState(IDLE);
  const isOn = user?.twoFactorEnabled ?? false;
  const leave = () => setStep(IDLE);

  const setUp = async (password: string) => {
    try {
      const setup = await setupTwoFactor({ password });
      // Whoever has cancelled meanwhile doesn't want to see it.
      setStep((current) => (current.name === 'password' ? { name: 'setup', setup } : current));
    } catch (failure) {
      // Switched on elsewhere, or by a request whose answer was lost.
      if (extractErrorCode(failure) === 'two_factor_already_on') {
        leave();
        refreshUser().catch(() => {});
      }
      throw failure;
    }
  };
  const cancel = () => {
    leave();
    // With the answer to a code lost, it may be on.
    refreshUser().catch(() => {});
  };
  const showCodes = (codes: string[]) => {
    if (navigation.isFocused()) return setStep({ name: 'recoveryCodes', codes });
    leave();
    tellRecoveryCodes(codes);
  };
  return (
    <SecurityCard
      icon="shield-check"
      tone="success"
      title={translate('ui.more.security.twoFactorTitle')}
      subtitle={translate('ui.more.security.twoFactorSubtitle')}
      right={
        step.name !== 'idle' ? null : isOn ? (
          <Pill tone="success" label={translate('ui.more.security.enabled')} />
        ) : (
          <PressSurface
            aria-label={translate('ui.more.security.setUpTwoFactorA11y')}
            onPress={() => setStep({ name: 'password' })}
            hitSlop={12}
            radius={radius.pill}
            pressedOpacity={0.8}
          >
            <Pill tone="accent" label={translate('ui.more.security.setUp')} />
          </PressSurface>
        )
      }
    >
      {step.name === 'idle' && isOn && <TurnOffForm onUnseenCodes={showCodes} />}
      {step.name === 'password' && (
        <>
          <PasswordForm
            reason={translate('ui.more.security.twoFactorOffBody')}
            action={translate('ui.more.security.setUp')}
            request={setUp}
            failureTitle={translate('ui.more.security.startSetupErrorTitle')}
          />
          <Button variant="text" label={translate('ui.more.security.cancel')} onPress={leave} />
        </>
      )}
      {step.name === 'setup' && <SetupForm setup={step.setup} onEnabled={showCodes} onCancel={cancel} />}
      {step.name === 'recoveryCodes' && <RecoveryCodes codes={step.codes} onDone={leave} />}
    </SecurityCard>
  );
}

function TurnOffForm({ onUnseenCodes }: { onUnseenCodes: (recoveryCodes: string[]) => void }) {
  const translate = useTranslate();
  const { refreshUser } = useAuth();
  useUnseenRecoveryCodes(onUnseenCodes);
  return (
    <PasswordForm
      reason={translate('ui.more.security.twoFactorOnBody')}
      action={translate('ui.more.security.turnOff')}
      confirm={(goOn) =>
        confirmAction(
          translate('ui.more.security.disableTwoFactorTitle'),
          translate('ui.more.security.disableTwoFactorBody'),
          translate('ui.more.security.turnOff'),
          goOn,
        )
      }
      // Also after a failure: it may be off, with only the answer lost.
      request={(password) => disableTwoFactor({ password }).finally(() => refreshUser().catch(() => {}))}
      failureTitle={translate('ui.more.security.disableTwoFactorErrorTitle')}
    />
  );
}
