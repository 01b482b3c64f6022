import { useNavigation } from '@react-navigation/native';
import { Component, type ReactNode } from 'react';
import { useTranslate } from '../../i18n/useTranslate';
import { ErrorState } from '../../ui/screen/ErrorState';
import { ScreenContainer } from '../../ui/screen/ScreenContainer';

type PageGuardProps = { children: ReactNode };

/** Without it a page that fails while it is drawn takes the whole app with it, a running workout included. */
export class PageGuard extends Component<PageGuardProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return <FailedPage onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

const FailedPage = ({ onRetry }: { onRetry: () => void }) => {
  const translate = useTranslate();
  const { canGoBack, goBack } = useNavigation();
  return (
    <ScreenContainer onBack={canGoBack() ? goBack : undefined}>
      <ErrorState message={translate('ui.recover.recovery.tryAgain')} onRetry={onRetry} />
    </ScreenContainer>
  );
};
