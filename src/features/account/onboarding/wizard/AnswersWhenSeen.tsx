import { useIsFocused } from '@react-navigation/native';
import { type ReactElement, useState } from 'react';
import { OnboardingWizardContext, useOnboardingWizard } from './OnboardingWizardProvider';

/** The steps beneath the one in front stay as they are. Redrawn too, they make each tap on the last steps twice as slow. */
export const AnswersWhenSeen = ({ children }: { children: ReactElement }) => {
  const wizard = useOnboardingWizard();
  const isFocused = useIsFocused();
  const [seen, setSeen] = useState(wizard);
  if (isFocused && seen !== wizard) setSeen(wizard);
  return <OnboardingWizardContext value={seen}>{children}</OnboardingWizardContext>;
};
