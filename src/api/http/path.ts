/**
 * Builds a request path: path`/users/me/sessions/${id}`. Each value becomes exactly one segment. "." and
 * ".." are refused because a URL resolves them even when they are percent-encoded, so that an id could
 * climb out of its path and reach another request.
 */
export const path = (fixed: TemplateStringsArray, ...values: (string | number)[]): string =>
  fixed.reduce((built, part, index) => {
    const value = String(values[index - 1]);
    if (value === '' || value === '.' || value === '..') throw new Error(`"${value}" can't stand in a path`);
    return built + encodeURIComponent(value) + part;
  });
