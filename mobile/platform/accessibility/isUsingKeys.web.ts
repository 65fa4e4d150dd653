/** Whether the button that is being pressed is pressed by key. To browsers, screen readers press keys, too. */
export const isUsingKeys = () => document.activeElement?.matches(':focus-visible') ?? false;
