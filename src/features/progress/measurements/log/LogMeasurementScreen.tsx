import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { closePage } from '../../../../navigation/closePage';
import type { ProgressRoutes } from '../../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../../navigation/useKeepScreenOpen';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { spokenLabelProps } from '../../../../ui/text/spokenLabelProps';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { MeasureHeader } from '../MeasureHeader';
import { measureDate } from '../measurementTexts';
import { AllFields } from './AllFields';
import { GuidedStep } from './GuidedStep';
import { GUIDED_LOG_ORDER } from './logFields';
import { ReviewPage } from './ReviewPage';
import { useMeasurementForm } from './useMeasurementForm';

/** Leads the member with a tape from part to part, or takes everything in one list. */
export function LogMeasurementScreen({
  navigation,
  route,
}: NativeStackScreenProps<ProgressRoutes, 'LogMeasurement'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const [isListed, setIsListed] = useState(route.params?.view === 'list');
  const [step, setStep] = useState(0);
  const form = useMeasurementForm(() => closePage({ navigation, route }));
  useKeepScreenOpen(form.canSave);
  const date = measureDate(`${useLocalDate()}T12:00:00`, 'dayComma');
  const listAll = () => setIsListed(true);
  return (
    <ScreenContainer
      scroll={false}
      header={
        <MeasureHeader
          title={translate('ui.more.logMeasurement.title')}
          subtitle={translate(
            isListed ? 'ui.more.logMeasurement.subtitleAll' : 'ui.more.logMeasurement.subtitleGuided',
          )}
          onBack={navigation.goBack}
          right={
            <Text
              {...spokenLabelProps(translate('ui.more.logMeasurement.loggingForA11y', { date }), date)}
              maxFontSizeMultiplier={1.2}
              style={styles.date}
            >
              {date.replace(' ', '\n')}
            </Text>
          }
        />
      }
    >
      {isListed ? (
        <AllFields form={form} onGuide={() => setIsListed(false)} />
      ) : step < GUIDED_LOG_ORDER.length ? (
        <GuidedStep form={form} step={step} onStep={setStep} onListAll={listAll} />
      ) : (
        <ReviewPage form={form} onBack={() => setStep(step - 1)} onListAll={listAll} />
      )}
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    // On two lines it leaves the title one.
    date: { ...typography.meta, maxWidth: 58, color: colors.textSecondary, textAlign: 'right' },
  }),
);
