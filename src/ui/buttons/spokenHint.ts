import { Platform, type View } from 'react-native';

/** Has screen readers say something after a control's name. In a browser, React Native drops its own hint. */
export const spokenHint = (hint: string | undefined) =>
  Platform.OS === 'web'
    ? {
        ref: (control: View | null) => {
          if (control) (control as unknown as HTMLElement).ariaDescription = hint ?? null;
        },
      }
    : { accessibilityHint: hint };
