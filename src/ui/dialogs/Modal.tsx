import { useState, useSyncExternalStore } from 'react';
import { type ModalProps, Modal as NativeModal } from 'react-native';
import { appCover } from '../../platform/appCover';
import { modalRole } from './modalRole';

/** React Native's, except that one asked for while the app is covered opens when the cover is gone. */
export function Modal({ visible = true, ...props }: ModalProps) {
  const isCovered = useSyncExternalStore(appCover.subscribe, appCover.isOn);
  const [isOpen, setIsOpen] = useState(false);
  const shouldBeOpen = visible && (isOpen || !isCovered);
  if (isOpen !== shouldBeOpen) setIsOpen(shouldBeOpen);
  return <NativeModal ref={modalRole} {...props} visible={shouldBeOpen} />;
}
