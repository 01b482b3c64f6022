import { Platform } from 'react-native';

const DIRECTIONS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

/** Lets the arrow keys of a browser go from tab to tab of the row that has these properties. */
export const tabKeys =
  Platform.OS === 'web'
    ? {
        onKeyDown: (event: KeyboardEvent) => {
          const direction = DIRECTIONS[event.key];
          if (!direction) return;
          const row = event.currentTarget as HTMLElement;
          const tabs = [...row.querySelectorAll<HTMLElement>('[role="tab"]:not([aria-disabled="true"])')];
          const focused = tabs.indexOf(document.activeElement as HTMLElement);
          tabs.at((focused + direction) % tabs.length)?.focus();
          event.preventDefault();
        },
      }
    : undefined;
