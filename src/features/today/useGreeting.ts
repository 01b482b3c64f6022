import { useAuth } from '../../auth/AuthProvider';
import { useTranslate } from '../../i18n/useTranslate';
import { usePresentHour } from '../../ui/time/usePresentHour';
import { dayPartAt } from './dayPart';

export const useGreeting = () => {
  const translate = useTranslate();
  const { user } = useAuth();
  const { greetingKey, dayPartIcon } = dayPartAt(usePresentHour().getHours());
  const name = (user?.fullName ?? '').split(' ')[0] || translate('ui.today.today.nameFallback');
  return {
    dayPartIcon,
    greeting: translate('ui.today.todayStates.greetingLine', { greeting: translate(greetingKey), name }),
  };
};
