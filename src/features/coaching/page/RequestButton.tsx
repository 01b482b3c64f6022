import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { relationshipStatusQuery } from '../../../api/coaching/relationships';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { BodyText } from './BodyText';

type RequestButtonProps = { professionalId: string; label: string; variant?: 'primary' | 'secondary' };

/** To a new request. Whoever has just asked for somebody else can ask this one again once the change is done. */
export function RequestButton({ professionalId, label, variant }: RequestButtonProps) {
  const translate = useTranslate();
  const { navigate } = useNavigation<NavigationProp<MoreRoutes>>();
  const { data } = useQuery(relationshipStatusQuery());
  const isChanging = data?.relationships.some(
    (each) => each.professionalId === professionalId && each.status === 'changing',
  );
  return (
    <>
      {isChanging && <BodyText text={translate('coaching.relationship.changingNote')} />}
      <Button
        variant={variant}
        label={label}
        disabled={isChanging}
        onPress={() => navigate('RequestCoach', { professionalId })}
      />
    </>
  );
}
