import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useAuth } from '../../../auth/AuthProvider';
import { useTranslate } from '../../../i18n/useTranslate';
import { closePage } from '../../../navigation/closePage';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { Button } from '../../../ui/buttons/Button';
import { useEnterToNextField } from '../../../ui/fields/useEnterToNextField';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { ErrorState } from '../../../ui/screen/ErrorState';
import { PageSpinner } from '../../../ui/screen/PageSpinner';
import { ErrorText } from '../../../ui/text/ErrorText';
import { PhotoButton } from '../photo/PhotoButton';
import { ProfilePhotoSheet } from '../photo/ProfilePhotoSheet';
import { useProfilePhotoMenu } from '../photo/useProfilePhotoMenu';
import type { BodyTexts } from './bodyAnswers';
import { COMMON_COUNTRIES } from './countries';
import { Field, FieldButton, FieldInput } from './Field';
import { GenderField } from './GenderField';
import { maskDmy } from './typedBirthDate';
import { useProfileForm } from './useProfileForm';

export function EditProfileScreen({ navigation, route }: NativeStackScreenProps<MoreRoutes, 'EditProfile'>) {
  const translate = useTranslate();
  const photo = useProfilePhotoMenu();
  const { user } = useAuth();
  const form = useProfileForm(() => closePage({ navigation, route }));
  useKeepScreenOpen(form.isChanged);

  const enterKey = useEnterToNextField(
    ['name', 'birthDate', 'phone', 'height', 'inches', 'weight'],
    form.save,
  );
  const bodyField = (name: keyof BodyTexts) => ({
    ...enterKey(name),
    editable: form.isBodyKnown,
    value: form.texts[name],
    onChangeText: (text: string) => form.setText(name, text),
  });

  const { heightUnit, weightUnit } = form.units;
  const inFeet = heightUnit === 'ft';
  const country = COMMON_COUNTRIES.find(({ code }) => code === user?.countryCode)?.name ?? user?.countryCode;
  return (
    <RecoverShell title={translate('ui.more.editProfile.title')} centered onBack={navigation.goBack}>
      <PhotoButton {...photo.button} name={form.fullName || user?.fullName} size={84} />
      {form.reading.isLoading && <PageSpinner />}
      {form.reading.isError && (
        <ErrorState message={translate('ui.more.editProfile.loadError')} onRetry={form.reading.refetch} />
      )}
      <Field label={translate('ui.more.editProfile.fullNameLabel')}>
        <FieldInput
          {...enterKey('name')}
          aria-label={translate('ui.more.editProfile.fullNamePlaceholder')}
          placeholder={translate('ui.more.editProfile.fullNamePlaceholder')}
          autoComplete="name"
          value={form.fullName}
          onChangeText={form.setFullName}
        />
      </Field>
      <Field label={translate('ui.more.editProfile.dobLabel')}>
        <FieldInput
          {...bodyField('birthDate')}
          aria-label={translate('ui.more.editProfile.dobA11y')}
          placeholder={translate('ui.more.editProfile.dobPlaceholder')}
          inputMode="numeric"
          maxLength={10}
          onChangeText={(text) => form.setText('birthDate', maskDmy(text))}
        />
      </Field>
      <Field label={translate('ui.more.editProfile.mobileLabel')}>
        <FieldInput
          {...enterKey('phone')}
          aria-label={translate('ui.more.editProfile.mobileA11y')}
          placeholder={translate('ui.more.editProfile.optional')}
          inputMode="tel"
          autoComplete="tel"
          value={form.phone}
          onChangeText={form.setPhone}
        />
      </Field>
      <GenderField value={form.gender} disabled={!form.isBodyKnown} onChange={form.setGender} />
      <Field label={translate('ui.more.editProfile.heightLabel', { unit: inFeet ? 'ft / in' : 'cm' })}>
        <FieldInput
          {...bodyField('height')}
          aria-label={translate(
            inFeet ? 'ui.more.editProfile.heightFeetA11y' : 'ui.more.editProfile.heightCmA11y',
          )}
          placeholder={heightUnit}
          inputMode={inFeet ? 'numeric' : 'decimal'}
        />
        {inFeet && (
          <FieldInput
            {...bodyField('inches')}
            aria-label={translate('ui.more.editProfile.heightInchesA11y')}
            placeholder="in"
            inputMode="numeric"
          />
        )}
      </Field>
      <Field label={translate('ui.more.editProfile.weightLabel', { unit: weightUnit })}>
        <FieldInput
          {...bodyField('weight')}
          aria-label={translate('ui.more.editProfile.weightA11y')}
          placeholder={weightUnit}
          inputMode="decimal"
        />
      </Field>
      <FieldButton
        label={translate('ui.more.editProfile.countryLabel')}
        value={country ?? translate('ui.more.editProfile.notSet')}
        unset={!country}
        onPress={() => navigation.navigate('CountrySelection')}
      />
      <ErrorText text={form.error} />
      <Button
        label={translate('ui.more.editProfile.saveChanges')}
        disabled={!form.fullName.trim()}
        loading={form.isSaving}
        onPress={form.save}
      />
      <ProfilePhotoSheet {...photo.sheet} />
    </RecoverShell>
  );
}
