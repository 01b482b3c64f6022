import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { createWizard } from './wizard';
import { wizardDraft } from './wizardDraft';

type Wizard = ReturnType<typeof createWizard>;

export type OnboardingWizardContextValue = ReturnType<Wizard['current']> & Wizard['actions'];

export const OnboardingWizardContext = createContext<OnboardingWizardContextValue | null>(null);

type OnboardingWizardProviderProps = { memberId: string; children: ReactNode };

export const OnboardingWizardProvider = ({ memberId, children }: OnboardingWizardProviderProps) => {
  const [wizard] = useState(() => createWizard(memberId, wizardDraft));
  const current = useSyncExternalStore(wizard.subscribe, wizard.current);
  useEffect(() => {
    wizard.open();
  }, [wizard]);

  const value = useMemo(() => ({ ...current, ...wizard.actions }), [current, wizard]);
  return <OnboardingWizardContext value={value}>{children}</OnboardingWizardContext>;
};

export const useOnboardingWizard = (): OnboardingWizardContextValue => {
  const value = useContext(OnboardingWizardContext);
  if (!value) throw new Error('useOnboardingWizard must be used within an OnboardingWizardProvider');
  return value;
};
