import { useIsFocused } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { exitTaskToHome } from '../../../navigation/focusedTasks';
import { isOnTop } from '../../../navigation/isOnTop';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { Camera, needsTypedCodes, useCameraPermission } from '../../../platform/camera';
import { HeaderIconButton } from '../../../ui/buttons/HeaderIconButton';
import { IconButton } from '../../../ui/buttons/IconButton';
import { CameraWait } from '../../../ui/screen/PictureFrame';
import { SafeArea } from '../../../ui/screen/SafeArea';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { Heading } from '../../../ui/text/Heading';
import { themed, touch, useTheme } from '../../../ui/theme/theme';
import { AimingGuide } from './AimingGuide';
import { CameraPermissionDenied } from './CameraPermissionDenied';
import { ProductSheet } from './ProductSheet';
import { TypedCode } from './TypedCode';
import { UnknownProduct } from './UnknownProduct';
import { useProductLookup } from './useProductLookup';

/** Finds a packaged food by the code on it. */
export function BarcodeScannerScreen({
  navigation,
  route,
}: NativeStackScreenProps<FuelRoutes, 'BarcodeScanner'>) {
  const { mealType } = route.params;
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const isFocused = useIsFocused();
  const [torch, setTorch] = useState(false);
  const { permission, ask } = useCameraPermission();
  // Back to the page that has led here, with what was typed there.
  const logManually = () => navigation.navigate('LogMeal', { mealType }, { pop: true });
  const { found, isLookingUp, onCode, scanAgain } = useProductLookup(navigation.isFocused, logManually);

  if (permission === 'unknown') return <CameraWait />;
  if (permission !== 'granted') {
    return (
      <CameraPermissionDenied
        variant="barcode"
        onRequestPermission={permission === 'askable' ? ask : undefined}
        onManual={logManually}
        onBack={navigation.goBack}
      />
    );
  }
  if (found && 'unknownCode' in found) {
    return (
      <UnknownProduct
        code={found.unknownCode}
        onLogManually={logManually}
        onScanAgain={scanAgain}
        onBack={navigation.goBack}
      />
    );
  }
  const product = found?.product;
  return (
    <SafeArea edges={['top', 'bottom']} style={screenFrame.screen}>
      <ScannerHeader torch={torch} onTorch={setTorch} onBack={navigation.goBack} />
      <View style={styles.picture}>
        {/* Beneath another page, nobody is filmed and no light burns. */}
        {isFocused && <Camera torch={torch} onBarcode={product ? undefined : onCode} />}
        <AimingGuide isLookingUp={isLookingUp} isDone={product !== undefined} />
      </View>
      {product ? (
        <ProductSheet
          mealType={mealType}
          product={product}
          onAdded={() => {
            if (isOnTop({ navigation, route })) exitTaskToHome(navigation, 'FuelDashboard');
          }}
          onEdit={() => navigation.navigate('LogMeal', { mealType, barcodePrefill: product })}
          onScanAgain={scanAgain}
        />
      ) : (
        needsTypedCodes && <TypedCode isLookingUp={isLookingUp} onCode={onCode} />
      )}
    </SafeArea>
  );
}

type ScannerHeaderProps = { torch: boolean; onTorch: (on: boolean) => void; onBack: () => void };

function ScannerHeader({ torch, onTorch, onBack }: ScannerHeaderProps) {
  const { colors } = useTheme();
  const screenFrame = useScreenFrame();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={[screenFrame.column, screenFrame.header]}>
      <HeaderIconButton
        icon="chevron-left"
        label={translate('ui.fuel.barcodeScanner.back')}
        onPress={onBack}
      />
      <Heading level={1} size="h2" style={styles.title}>
        {translate('ui.fuel.barcodeScanner.title')}
      </Heading>
      <IconButton
        icon="flashlight"
        variant="plain"
        size={touch.min}
        iconColor={torch ? colors.warning : undefined}
        selected={torch}
        accessibilityLabel={translate(
          torch ? 'ui.fuel.barcodeScanner.torchOff' : 'ui.fuel.barcodeScanner.torchOn',
        )}
        onPress={() => onTorch(!torch)}
      />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    title: { flex: 1 },
    picture: {
      flex: 1,
      minHeight: 160,
      alignItems: 'center',
      justifyContent: 'center',
      overflow: 'hidden',
      backgroundColor: colors.surfaceHigh,
    },
  }),
);
