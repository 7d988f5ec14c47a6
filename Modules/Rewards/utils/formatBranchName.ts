interface Branch {
  branch?: { name?: string; locationName?: string };
}

/** Returns a name such as "Corner Kitchen - The Pearl". */
export const formatBranchName = ({ branch = {} }: Branch) =>
  [branch.name, branch.locationName].filter(Boolean).join(' - ');
