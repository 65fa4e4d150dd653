import { type ComponentType, createElement } from 'react';

/** Draws the step about the account in one of its designs, which all take the same. */
export const AccountDesignHost = <Props extends object>({
  design,
  ...props
}: Props & { design: ComponentType<Props> }) => createElement(design, props as unknown as Props);
