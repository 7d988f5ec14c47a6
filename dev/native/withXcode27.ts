import { type ConfigPlugin, withPodfile } from 'expo/config-plugins';

const START = '  post_install do |installer|\n';

const MEND = String.raw`    # Xcode 27 writes an "error" about a good build of this part, and ends the whole build for it (expo/expo#50482).
    phases = installer.pods_project.targets.flat_map(&:build_phases)
    phase = phases.find { |one| one.display_name.end_with?('Build ExpoModulesJSI xcframework') }
    phase&.shell_script = "set -o pipefail\n#{phase.shell_script.strip} 2>&1 | sed '/failed with exit code 0/d'\n"
`;

/** Lets the first build of an iPhone app get past a part of Expo that reports a failure where there is none. */
const withXcode27: ConfigPlugin = (config) =>
  withPodfile(config, (built) => {
    const { contents } = built.modResults;
    if (!contents.includes(MEND)) built.modResults.contents = contents.replace(START, () => START + MEND);
    return built;
  });

export default withXcode27;
