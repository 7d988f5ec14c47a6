/**
 * Replaces the build phase of Crashlytics, which lets every build fail: it looks for Firebase's file beside the app's
 * folder, but Expo puts it inside.
 */
const script = `
UPLOAD="$PROJECT_DIR/../node_modules/@react-native-firebase/crashlytics/ios_config.sh"
export PROJECT_DIR="$PROJECT_DIR/$TARGET_NAME"
if [ "$CONFIGURATION" = Release ] && [ -f "$PROJECT_DIR/GoogleService-Info.plist" ]; then
  bash "$UPLOAD" 2>&1 | sed 's/error:/warning:/' # Xcode would end the build at a line with "error:"
fi
`;
// Makes Xcode run this phase after it has created the debug symbols.
const input_files = ['$(DWARF_DSYM_FOLDER_PATH)/$(DWARF_DSYM_FILE_NAME)/Contents/Resources/DWARF/$(TARGET_NAME)'];
const phase = { name: 'Crashlytics symbols', script, execution_position: 'after_compile', input_files };

module.exports = {
  dependencies: { '@react-native-firebase/crashlytics': { platforms: { ios: { scriptPhases: [phase] } } } },
};
