import { StyleSheet } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { Icon } from '../../../ui/Icon';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { SettingRow } from '../../../ui/settings/plain/SettingRow';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, useTheme } from '../../../ui/theme/theme';
import { ProfilePhotoSheet } from '../photo/ProfilePhotoSheet';
import { useProfilePhotoMenu } from '../photo/useProfilePhotoMenu';
import { MemberHeader } from './MemberHeader';

/** The pages of the More tab that it leads to. */
type Page = 'Profile' | 'EditProfile' | 'SettingsHub' | 'MyGoals' | 'Support';

type HomeProfileSheetProps = { visible: boolean; onClose: () => void; onOpen: (page: Page) => void };

/** The member's account, a tap away from Today. */
export function HomeProfileSheet({ visible, onClose, onOpen }: HomeProfileSheetProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const photo = useProfilePhotoMenu();
  const open = (page: Page) => () => {
    onClose();
    onOpen(page);
  };
  const title = translate('ui.more.profile.title');
  return (
    <>
      <BottomSheet visible={visible} onClose={onClose} title={title} closeIcon gap={spacing.md}>
        <MemberHeader photo={photo.button} photoSize={84} nameLines={1} />
        <RowGroup>
          <SettingRow
            icon="profile"
            title={translate('ui.more.profile.viewProfile')}
            onPress={open('EditProfile')}
          />
          <SettingRow
            icon="camera"
            title={translate(
              photo.button.hasPhoto ? 'ui.more.profile.changePhoto' : 'ui.more.profile.addPhoto',
            )}
            disabled={photo.button.busy}
            onPress={photo.button.onPress}
          />
          <SettingRow
            icon="settings"
            title={translate('ui.more.profile.linkAccountSettings')}
            onPress={open('SettingsHub')}
          />
          <SettingRow
            icon="target"
            title={translate('ui.more.profile.linkMyGoals')}
            onPress={open('MyGoals')}
          />
          <SettingRow
            icon="life-buoy"
            title={translate('ui.more.profile.linkHelpSupport')}
            onPress={open('Support')}
          />
        </RowGroup>
        <PressSurface
          aria-label={title}
          onPress={open('Profile')}
          radius={radius.sm}
          pressedOpacity={0.7}
          contentStyle={styles.link}
        >
          <Text style={styles.linkLabel}>{title}</Text>
          <Icon name="chevron-right" size={16} color={colors.accentText} />
        </PressSurface>
      </BottomSheet>
      <ProfilePhotoSheet {...photo.sheet} />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    link: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: touch.min },
    linkLabel: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
  }),
);
