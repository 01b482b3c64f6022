import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../../navigation/tabRoutes';
import { SearchBar } from '../../../../ui/fields/SearchBar';
import { RecoverShell } from '../../../../ui/recover/RecoverShell';
import { Text } from '../../../../ui/text/Text';
import { themed, typography } from '../../../../ui/theme/theme';
import { CategoryBlock } from './CategoryBlock';
import { CategoryChips } from './CategoryChips';
import { brandOf, visibleCatalogue } from './deviceCatalogue';

export function AddDeviceScreen() {
  const styles = useStyles();
  const translate = useTranslate();
  const { goBack, navigate } = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  const [search, setSearch] = useState('');
  const [selected, setSelected] = useState<string | null>(null);
  const [opened, setOpened] = useState<string | null>(null);
  const categories = visibleCatalogue(selected, search, translate);
  return (
    <RecoverShell centered title={translate('ui.recover.addDevice.title')} onBack={goBack}>
      <SearchBar
        value={search}
        onChangeText={setSearch}
        placeholder={translate('ui.recover.addDevice.searchPlaceholder')}
      />
      <CategoryChips selected={selected} onSelect={setSelected} />
      {categories.map((category) => (
        <CategoryBlock
          key={category.key}
          category={category}
          isOpen={category.key === opened || search.trim() !== ''}
          onToggle={() => setOpened(category.key === opened ? null : category.key)}
          onAdd={(device) =>
            navigate('DevicePairing', {
              provider: device.provider,
              kind: category.kind,
              name: device.name,
              brand: brandOf(device, translate),
            })
          }
        />
      ))}
      {!categories.length && <Text style={styles.note}>{translate('ui.recover.addDevice.noMatches')}</Text>}
      <Text style={styles.note}>{translate('ui.recover.addDevice.notListedHint')}</Text>
    </RecoverShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({ note: { ...typography.meta, color: colors.textMuted } }),
);
