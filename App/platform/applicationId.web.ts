/** A browser installs nothing under a package name. */
export const applicationId = () => '';
