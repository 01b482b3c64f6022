import type { ContentfulStatusCode } from 'hono/utils/http-status';

export type FieldErrors = Record<string, string[]>;

/** Thrown to end a request with an answer that the app can read; `message` is shown to the member as it is. */
export class HttpError extends Error {
  constructor(
    readonly status: ContentfulStatusCode,
    readonly code: string,
    message: string,
    readonly details: Record<string, unknown> = {},
  ) {
    super(message);
  }
}

export const notFound = (message = "We couldn't find that.") => new HttpError(404, 'not_found', message);

export const invalidFields = (fieldErrors: FieldErrors) =>
  new HttpError(
    422,
    'validation_error',
    Object.values(fieldErrors).flat()[0] ?? 'Please check what you entered.',
    { fieldErrors },
  );
