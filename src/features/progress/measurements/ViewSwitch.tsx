import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { spacing } from '../../../ui/theme/theme';
import type { MapView } from './figure/mapSpots';
import { MiniSegment } from './MiniSegment';

type ViewSwitchProps = {
  /** Of the page. */
  texts: 'ui.more.measurementHistory' | 'ui.progress.measurementCompare';
  view: MapView;
  onChange: (view: MapView) => void;
  /** Stands at the end of its row. */
  children?: ReactNode;
};

/** Turns the body round. */
export function ViewSwitch({ texts, view, onChange, children }: ViewSwitchProps) {
  const translate = useTranslate();
  return (
    <View style={styles.row}>
      <MiniSegment
        options={[
          { value: 'front', label: translate(`${texts}.front`) },
          { value: 'back', label: translate(`${texts}.back`) },
        ]}
        value={view}
        onChange={onChange}
      />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.sm,
  },
});
