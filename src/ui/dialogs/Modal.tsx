import type { ReactNode } from 'react';
import { Modal as NativeModal } from 'react-native';
import { useOpenUncovered } from './useOpenUncovered';

export type ModalProps = {
  visible?: boolean;
  animationType: 'none' | 'slide';
  /** Back, Escape and the like ask for this; the window stays until `visible` is false. */
  onRequestClose: () => void;
  'aria-label': string;
  /** The id of the text that a browser's screen reader reads with the name. */
  'aria-describedby'?: string;
  children: ReactNode;
};

/** React Native's, except that one asked for while the app is covered opens when the cover is gone. */
export function Modal({ visible = true, ...props }: ModalProps) {
  const isOpen = useOpenUncovered(visible);
  return (
    <NativeModal {...props} visible={isOpen} transparent statusBarTranslucent navigationBarTranslucent />
  );
}
