import { Platform } from 'react-native';

/**
 * Makes a view reachable with the Tab key in a browser, and hands it the keys pressed there. `use` answers
 * whether it knows the key; the browser keeps the others. On a phone, accessibility actions do this work.
 */
export const keyControl = (use: (key: string) => boolean) =>
  Platform.OS === 'web'
    ? {
        tabIndex: 0 as const,
        onKeyDown: (event: KeyboardEvent) => {
          if (event.altKey || event.ctrlKey || event.metaKey) return;
          if (use(event.key)) event.preventDefault();
        },
      }
    : undefined;
