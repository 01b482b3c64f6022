import { professionalById } from '../../content/professionalList';
import { notFound } from '../../frame/httpErrors';

export const knownProfessional = (id: string) => {
  const professional = professionalById.get(id);
  if (!professional) throw notFound("We couldn't find that professional.");
  return professional;
};
