import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { type RefObject, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { capitalized } from '../../../lib/capitalized';
import { exitTaskToHome } from '../../../navigation/focusedTasks';
import { isOnTop } from '../../../navigation/isOnTop';
import type { FuelRoutes } from '../../../navigation/tabRoutes';
import { useOpenedAgain } from '../../../navigation/useOpenedAgain';
import { HeaderIconButton } from '../../../ui/buttons/HeaderIconButton';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { Chip } from '../../../ui/fields/Chip';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { useScreenFrame } from '../../../ui/screen/screenFrame';
import { spacing } from '../../../ui/theme/theme';
import { defaultMealType, MEAL_TYPES } from '../mealTypes';
import { NotSavedView } from './form/NotSavedView';
import { TypedMealCard } from './form/TypedMealCard';
import { useTypedMeal } from './form/useTypedMeal';
import { FoodFinder } from './search/FoodFinder';

/** Logs food to one meal of today: again with a tap, from a search, from a line of text, or typed. */
export function LogMealScreen({ navigation, route }: NativeStackScreenProps<FuelRoutes, 'LogMeal'>) {
  const { barcodePrefill } = route.params ?? {};
  const screenFrame = useScreenFrame();
  const translate = useTranslate();
  const toast = useToast();
  const [mealType, setMealType] = useState(() => route.params?.mealType ?? defaultMealType());
  const typed = useTypedMeal({
    mealType,
    onMealType: setMealType,
    product: barcodePrefill,
    onSent: () => {
      if (isOnTop({ navigation, route })) exitTaskToHome(navigation, 'FuelDashboard');
    },
    onFailed: (isShown) => {
      // Here the page says so itself.
      if (!isShown || !isOnTop({ navigation, route })) {
        toast.show(translateNow('ui.fuel.logMeal.unconfirmedTitle'), 'error');
      }
    },
  });
  useOpenedAgain(route.params, ({ mealType: wanted }) => {
    if (wanted && !typed.mayBeLogged) setMealType(wanted);
  });
  useEffect(() => {
    // The form has it by now; coming back to the page must not fill it in again.
    if (barcodePrefill) navigation.setParams({ barcodePrefill: undefined });
  }, [barcodePrefill, navigation]);
  const list = useRef<ScrollView>(null);
  const { follow, onScrollBeginDrag } = useFormInView(list, typed.form !== null);
  const moveTo = useCallback((y: number) => list.current?.scrollTo({ y }), []);

  if (typed.hasFailed && typed.form) {
    return <NotSavedView meal={typed} form={typed.form} mealType={mealType} onBack={navigation.goBack} />;
  }
  return (
    <ScreenContainer
      edges={['top', 'bottom']}
      title={translate('ui.fuel.logMeal.logFoodTitle')}
      subtitle={translate('ui.fuel.logMeal.logFoodSubtitle')}
      right={
        <HeaderIconButton icon="x" label={translate('ui.fuel.logMeal.back')} onPress={navigation.goBack} />
      }
      scroll={false}
    >
      <ScrollView
        ref={list}
        onScrollBeginDrag={onScrollBeginDrag}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        style={screenFrame.room}
        contentContainerStyle={screenFrame.body}
      >
        <View style={styles.meals}>
          {MEAL_TYPES.map((meal) => (
            <Chip
              key={meal}
              label={translate(`ui.fuel.logMeal.meal${capitalized(meal)}`)}
              selected={meal === mealType}
              // A meal on its way stays the one that it is.
              disabled={typed.isSending}
              onPress={() => {
                setMealType(meal);
                typed.moveOn();
              }}
            />
          ))}
        </View>
        <FoodFinder
          navigation={navigation}
          mealType={mealType}
          onSearch={moveTo}
          onUse={typed.moveOn}
          onEnterByHand={(name) => {
            if (!typed.isSending) typed.change({ name });
          }}
        />
        {typed.form && (
          <View onLayout={follow}>
            <TypedMealCard meal={typed} form={typed.form} />
          </View>
        )}
      </ScrollView>
    </ScreenContainer>
  );
}

/** Brings the form into view when it opens, also while the lists above it are still growing. */
const useFormInView = (list: RefObject<ScrollView | null>, isOpen: boolean) => {
  const isFollowing = useRef(false);
  useEffect(() => {
    isFollowing.current = isOpen;
  }, [isOpen]);
  return {
    onScrollBeginDrag: () => {
      isFollowing.current = false;
    },
    follow: ({ nativeEvent }: { nativeEvent: { layout: { y: number } } }) => {
      if (isFollowing.current) list.current?.scrollTo({ y: nativeEvent.layout.y - spacing.md });
    },
  };
};

const styles = StyleSheet.create({ meals: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
