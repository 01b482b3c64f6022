/**
 * For a modal's `ref`. React Native for the browser takes the role away from a dialog with another one above it, but goes
 * on calling it modal, which says nothing without a role.
 */
export const modalRole = (view: unknown) => {
  if (!(view instanceof HTMLElement)) return;
  const follow = () => {
    if (view.hasAttribute('role')) view.setAttribute('aria-modal', 'true');
    else view.removeAttribute('aria-modal');
  };
  new MutationObserver(follow).observe(view, { attributeFilter: ['role'] });
  follow();
};
