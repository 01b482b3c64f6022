import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { Component, type ReactNode, useState } from 'react';
import { refetchSaved } from '../../api/cache/refetchSaved';
import { useTranslate } from '../../i18n/useTranslate';
import { withTimeout } from '../../lib/withTimeout';
import { ErrorState } from '../../ui/screen/ErrorState';
import { PageSpinner } from '../../ui/screen/PageSpinner';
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

/** On a dead connection the saved answers have to do. */
const WAIT_MS = 8000;

const FailedPage = ({ onRetry }: { onRetry: () => void }) => {
  const translate = useTranslate();
  const cache = useQueryClient();
  const { canGoBack, goBack } = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const retry = async () => {
    setIsAsking(true);
    // An update of the app may read an answer of before it, which the page that fails never gets to ask for anew.
    await withTimeout(WAIT_MS, refetchSaved(cache)).catch(() => {});
    onRetry();
  };
  return (
    <ScreenContainer onBack={canGoBack() ? goBack : undefined}>
      {isAsking ? (
        <PageSpinner belowHeader />
      ) : (
        <ErrorState message={translate('ui.recover.recovery.tryAgain')} onRetry={retry} />
      )}
    </ScreenContainer>
  );
};
