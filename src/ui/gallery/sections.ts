import type { ComponentType } from 'react';
import { ButtonsSection } from './ButtonsSection';
import { CardsSection } from './CardsSection';
import { ChartsSection } from './ChartsSection';
import { ChoicesSection } from './ChoicesSection';
import { FieldsSection } from './FieldsSection';
import { FormatsSection } from './FormatsSection';
import { LanguagesSection } from './LanguagesSection';
import { LongListSection } from './LongListSection';
import { MessagesSection } from './MessagesSection';
import { PickersSection } from './PickersSection';
import { RecoverSection } from './RecoverSection';
import { RowsSection } from './RowsSection';
import { ScreensSection } from './ScreensSection';
import { SettingPartsSection, SettingRowsSection } from './SettingsSection';
import { SheetsSection } from './SheetsSection';
import { StatesSection } from './StatesSection';
import { StatsSection } from './StatsSection';
import { TypeSection } from './TypeSection';
import { VideoSection } from './VideoSection';
import { WizardSection } from './WizardSection';

/** In the order of the gallery's menu; the names are those in its address. */
export const sections: Record<string, ComponentType> = {
  Type: TypeSection,
  Languages: LanguagesSection,
  Buttons: ButtonsSection,
  Fields: FieldsSection,
  Choices: ChoicesSection,
  Messages: MessagesSection,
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
  Wizard: WizardSection,
  Video: VideoSection,
  Formats: FormatsSection,
  'Long list': LongListSection,
};
