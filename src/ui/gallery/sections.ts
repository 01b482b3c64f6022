import type { ComponentType } from 'react';
import { CardsSection, ScreensSection } from './Cards';
import { ChartsSection } from './ChartsSection';
import { FormatsSection } from './FormatsSection';
import { PickersSection } from './PickersSection';
import { RecoverSection } from './RecoverSection';
import { LongListSection, RowsSection, SheetsSection } from './Rows';
import { SettingPartsSection, SettingRowsSection } from './SettingsSection';
import { StatesSection } from './States';
import { StatsSection } from './StatsSection';
import { VideoSection } from './VideoSection';

/** In the order of the gallery's menu; the names are those in its address. */
export const sections: Record<string, ComponentType> = {
  Cards: CardsSection,
  Screens: ScreensSection,
  States: StatesSection,
  Rows: RowsSection,
  Sheets: SheetsSection,
  Charts: ChartsSection,
  Pickers: PickersSection,
  Stats: StatsSection,
  Recover: RecoverSection,
  'Setting rows': SettingRowsSection,
  'Setting parts': SettingPartsSection,
  Video: VideoSection,
  Formats: FormatsSection,
  'Long list': LongListSection,
};
