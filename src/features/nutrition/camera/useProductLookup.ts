import { useFocusEffect } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useCallback, useRef, useState } from 'react';
import { extractErrorMessage } from '../../../api/http/errors';
import { lookupBarcode } from '../../../api/nutrition/barcodes';
import { translate } from '../../../i18n/translate';
import type { BarcodePrefill } from '../../../navigation/tabRoutes';
import { showDialog } from '../../../platform/dialogs';

type Found = { product: BarcodePrefill } | { unknownCode: string };

/** Looks up one code at a time: the camera reports the same one again and again. */
export const useProductLookup = (isInFront: () => boolean, onLogManually: () => void) => {
  const [found, setFound] = useState<Found | null>(null);
  const isLocked = useRef(false);
  const { mutate, isPending } = useMutation({
    mutationFn: lookupBarcode,
    onSuccess: (answer, code) => setFound(answer.found ? { product: answer.product } : { unknownCode: code }),
    onError: (error) => {
      if (!isInFront()) return;
      showDialog(
        translate('ui.fuel.barcodeScanner.lookupErrorTitle'),
        extractErrorMessage(error, translate('ui.fuel.barcodeScanner.lookupErrorBody')),
        [
          { label: translate('ui.fuel.barcodeScanner.scanAgain'), style: 'default', onPress: scanAgain },
          {
            label: translate('ui.fuel.barcodeScanner.logManually'),
            style: 'default',
            onPress: onLogManually,
          },
        ],
      );
    },
  });
  const scanAgain = () => {
    setFound(null);
    isLocked.current = false;
  };

  // Shown again with nothing found, it would otherwise read no code any more.
  const isIdle = useRef(true);
  isIdle.current = found === null && !isPending;
  useFocusEffect(
    useCallback(() => {
      if (isIdle.current) isLocked.current = false;
    }, []),
  );

  const onCode = (code: string) => {
    if (isLocked.current) return;
    isLocked.current = true;
    mutate(code);
  };
  return { found, isLookingUp: isPending, onCode, scanAgain };
};
